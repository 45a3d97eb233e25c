#pragma once

#include "features/options/OptionPanelBase.h"

class OptionVolumeItem;

// The page for the sounds of a live, with a button that opens the presets of hit sounds.
class OptionLiveSoundPanel : public OptionPanelBase {
public:
    Task<> InitializeAsync() override;
    void UpdateData() override;
    void Save() override;

private:
    Task<> OpenSESettingAsync();

    Wired<OptionVolumeItem> _liveSeVolumeSlider{this, "_liveSeVolumeSlider"};
    Wired<Toggle[]> _sliderEffectToggles{this, "_sliderEffectToggles"};
    Wired<Button> _sliderEffectInfoButton{this, "_sliderEffectInfoButton"};
    Wired<Toggle> _stereoToggle{this, "_stereoToggle"};
    Wired<Toggle> _monauralToggle{this, "_monauralToggle"};
    Wired<Button> _seSettingButton{this, "_seSettingButton"};
};
