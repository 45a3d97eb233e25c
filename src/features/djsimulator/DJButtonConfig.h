#pragma once

#include "engine/scene/Component.h"
#include "shared/objects/LiveSE.h"

enum class DJButtonType { SE, FixedEffect, FlexibleEffect };

// What one pad of the DJ simulator does. The layout of the screen contains one of these for each pad.
class DJButtonConfig : public Component {
public:
    Setting<std::string> Name{this, "Name"};
    // For a pad that plays a sound: the name of the sound, and the category whose cue sheet contains it.
    Setting<std::string> SEName{this, "SEName"};
    Setting<LiveSECategory> SECategory{this, "SECategory"};
    // For a pad that changes the music: the type of the effect, as in SoundManagerConfig, and its strength from 0 to 1.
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
