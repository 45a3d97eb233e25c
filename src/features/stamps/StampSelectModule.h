#pragma once

#include "engine/streams/Stream.h"
#include "framework/appbase/FadeModuleBase.h"

class StampSelectWindow;
struct StampMaster;

namespace Orvel::Popup {
class PopupContentBase;
}

// The stamp picker, which lies over the current screen.
class StampSelectModule : public FadeModuleBase {
public:
    // `isButtonInCorner` puts the picker's button into the corner in which other screens have their menu.
    static Task<Ref<StampSelectModule>> LoadAsync(bool autoUnload, bool isButtonInCorner = false);
    // Loads and initializes a picker that lies over a dialog, and is unloaded when the dialog is hidden.
    static Task<Ref<StampSelectModule>> LoadOverAsync(Ref<Orvel::Popup::PopupContentBase> dialog);

    // `isDisplayComment` shows a label that invites the player to add a stamp, and puts the picker above the popups.
    void Initialize(bool isDisplayComment);
    const Stream<const StampMaster*>& OnSelected() const;
    void OpenWindow();

private:
    static constexpr int AbovePopups = 111;

    void MoveButtonToCorner();

    Wired<StampSelectWindow> _window{this, "_window"};
    Wired<Node> _comment{this, "_comment"};
    Wired<Rect> _pickerButton{this, "_pickerButton"};
    Wired<Node> _corner{this, "_corner"};
};
