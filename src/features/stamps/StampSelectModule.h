#pragma once

#include "engine/streams/Stream.h"
#include "framework/appbase/FadeModuleBase.h"

class StampSelectWindow;
struct StampMaster;

namespace Orvel::Popup {
class PopupContentBase;
}

// The stamp picker, laid over whatever screen is shown.
class StampSelectModule : public FadeModuleBase {
public:
    // The corner is where the menu stands in other screens.
    static Task<Ref<StampSelectModule>> LoadAsync(bool autoUnload, bool isButtonInCorner = false);
    // Loaded and initialized to lie over a dialog, and to go with it.
    static Task<Ref<StampSelectModule>> LoadOverAsync(Ref<Orvel::Popup::PopupContentBase> dialog);

    // With the comment it lies above the popups.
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
