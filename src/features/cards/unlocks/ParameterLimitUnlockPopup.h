#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

struct CharacterMaster;

// A row of ParameterLimitUnlockPopup: a character, with the old and the new limit of their parameters.
class ParameterLimitUnlockCell : public Component {
public:
    struct Data {
        const CharacterMaster* Character = nullptr;
        std::string Previous;
        std::string Current;
    };

    // The task ends when the picture is shown.
    Task<> RenderAsync(const Data& data);

private:
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Label> _text{this, "_text"};
    Wired<Label> _prevText{this, "_prevText"};
    Wired<Label> _currentText{this, "_currentText"};
};

// Tells the player which characters' parameters can now be trained further.
class ParameterLimitUnlockPopup : public QZVPopupContentBase {
public:
    // The highest parameter level that is unlocked, by character id.
    using Limits = std::map<int, int>;

    using QZVPopupContentBase::ShowAsync;

    // Updates `prevData` to the present limits, and shows the limits that have changed. A character who is missing in
    // `prevData` is added to it, but not shown. The task ends when the popup has been closed, or at once when there is
    // nothing to show.
    static Task<> ShowChangesAsync(Limits& prevData);

    Task<> ShowAsync(std::vector<ParameterLimitUnlockCell::Data> changes);

private:
    Task<> OpenAsync(std::vector<ParameterLimitUnlockCell::Data> changes);

    Wired<ParameterLimitUnlockCell> _cellBase{this, "_cellBase"};
};
