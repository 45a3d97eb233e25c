#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

struct CharacterMaster;

// One character whose limit has risen.
class ParameterLimitUnlockCell : public Component {
public:
    struct Data {
        const CharacterMaster* Character = nullptr;
        std::string Previous;
        std::string Current;
    };

    // Done when the picture is in place.
    Task<> RenderAsync(const Data& data);

private:
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Label> _text{this, "_text"};
    Wired<Label> _prevText{this, "_prevText"};
    Wired<Label> _currentText{this, "_currentText"};
};

// Tells whose parameters can now be trained further.
class ParameterLimitUnlockPopup : public QZVPopupContentBase {
public:
    // The highest level of parameter that is open, by character.
    using Limits = std::map<int, int>;

    using QZVPopupContentBase::ShowAsync;

    // Compares the limits with those in `prevData`, and writes them there. Done when the popup has been closed, and at
    // once when no known limit has changed.
    static Task<> ShowChangesAsync(Limits& prevData);

    Task<> ShowAsync(std::vector<ParameterLimitUnlockCell::Data> changes);

private:
    Task<> OpenAsync(std::vector<ParameterLimitUnlockCell::Data> changes);

    Wired<ParameterLimitUnlockCell> _cellBase{this, "_cellBase"};
};
