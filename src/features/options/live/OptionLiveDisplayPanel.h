#pragma once

#include "features/options/OptionPanelBase.h"

class NeedLivePassButton;
struct Option;

// The page with the options for what is drawn during a live.
class OptionLiveDisplayPanel : public OptionPanelBase {
public:
    Task<> InitializeAsync() override;
    void UpdateData() override;
    void Save() override;

private:
    using Binding = std::pair<Ref<Toggle>, bool Option::*>;

    // Returns the toggles of this page, each with its field of Option. Without the live pass, _fastSlow is left out. It
    // then stays off, and Option::ShowFastSlow keeps its stored value.
    std::vector<Binding> Switches() const;

    Wired<Toggle> _mirror{this, "_mirror"};
    Wired<Button> _mirrorInfoButton{this, "_mirrorInfoButton"};
    Wired<Toggle> _barLine{this, "_barLine"};
    Wired<Toggle> _doubleLine{this, "_doubleLine"};
    Wired<Toggle> _skillWindow{this, "_skillWindow"};
    Wired<Toggle> _skillLine{this, "_skillLine"};
    Wired<Toggle> _fastSlow{this, "_fastSlow"};
    Wired<NeedLivePassButton> _fastSlowLock{this, "_fastSlowLock"};
    Wired<Button> _effectInfoButton{this, "_effectInfoButton"};
    Wired<Toggle> _skillCutin{this, "_skillCutin"};
    Wired<Toggle> _comboCutin{this, "_comboCutin"};
    Wired<Toggle> _tapEffect{this, "_tapEffect"};
    Wired<Toggle> _clubEffect{this, "_clubEffect"};
    Wired<Toggle> _feverEffect{this, "_feverEffect"};
    Wired<Toggle> _shaking{this, "_shaking"};
    Wired<Toggle[]> _resolutions{this, "_resolutions"};
};
