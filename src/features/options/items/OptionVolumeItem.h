#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Slider.h"

class PressTrigger;

// The volume of one category of sounds. Unlike other controls, it changes the settings and the sound as soon as the
// player moves it.
class OptionVolumeItem : public Component {
public:
    // Sets the cue sheet of the sample that plays when the player lets go of the slider.
    void UpdateCue(std::string cueSheetName) { _cueSheetName = std::move(cueSheetName); }
    // Shows the volume that the settings have now.
    void UpdateData();

protected:
    void OnWake() override;

private:
    void SetVolume(float volume);
    void ShowNumber();
    void PlaySample();

    Setting<int> _index{this, "_index"};
    // Whether this is one of the DJ simulator's volumes, which are stored separately.
    Setting<bool> _isDJSimulator{this, "_isDJSimulator"};
    Wired<Slider> _slider{this, "_slider"};
    Wired<PressTrigger> _sliderTrigger{this, "_sliderTrigger"};
    Wired<Label> _text{this, "_text", Optional};
    Wired<Button> _resetButton{this, "_resetButton", Optional};
    Setting<std::string> _cueSheetName{this, "_cueSheetName"};
    Setting<std::string> _cueName{this, "_cueName"};
    AudioPlayer _soundPlayer;
};
