#pragma once

#include "engine/scene/Component.h"
#include "shared/objects/LiveSE.h"

enum class DJButtonType { SE, FixedEffect, FlexibleEffect };

// What one pad of the DJ simulator does. They stand in the screen's layout.
class DJButtonConfig : public Component {
public:
    Setting<std::string> Name{this, "Name"};
    // For a pad that makes a sound: its cue, and the sheet that has it.
    Setting<std::string> SEName{this, "SEName"};
    Setting<LiveSECategory> SECategory{this, "SECategory"};
    // For one that lays an effect on the music: as in the SoundManagerConfig, with a strength from 0 to 1.
    Setting<int> EffectType{this, "_effectType"};
    Setting<float> EffectParameter{this, "_effectParameter"};

    DJButtonType Type() const
    {
        if (!SEName->empty())
            return DJButtonType::SE;
        return _isFixed ? DJButtonType::FixedEffect : DJButtonType::FlexibleEffect;
    }

private:
    Setting<bool> _isFixed{this, "_isFixed"};
};
