#pragma once

#include "engine/layout/DataAsset.h"
#include "live/display/TapEffect.h"
#include "live/rules/LiveConfig.h"

// One set of tap effects, from a bundle such as "tap_effect_01". The effects are templates, of which copies are shown.
// A null entry in a list means that no effect is shown.
class TapEffectConfig : public DataAsset {
public:
    struct Data : DataAsset {
        Setting<std::vector<NoteType>> TargetTypes{this, "TargetTypes"};
        // Indexed by Evaluation.
        Wired<TapEffect[]> TapEffects{this, "TapEffects", Optional};
        Wired<TapEffect> HoldEffect{this, "HoldEffect", Optional};
    };

    Wired<Data[]> DataList{this, "DataList"};
    // For touches that hit no note. Indexed by the SoundIndex of the lane.
    Wired<TapEffect[]> EmptyEffects{this, "EmptyEffects"};
    // Indexed by the number of lanes that the flick crosses.
    Wired<SlideFlickEffect[]> SlideFlickEffects{this, "SlideFlickEffects"};
};
