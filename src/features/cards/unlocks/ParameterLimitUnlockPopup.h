#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

struct CharacterMaster;

// The row of one character whose limit has risen.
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

    // Shows the limits that differ from those in `prevData`, and then updates `prevData`. The task ends when the popup
    // has been closed, or at once when there is nothing to show. Characters that were missing in `prevData` are not
    // shown.
    static Task<> ShowChangesAsync(Limits& prevData);

    Task<> ShowAsync(std::vector<ParameterLimitUnlockCell::Data> changes);

private:
    Task<> OpenAsync(std::vector<ParameterLimitUnlockCell::Data> changes);

    Wired<ParameterLimitUnlockCell> _cellBase{this, "_cellBase"};
};
