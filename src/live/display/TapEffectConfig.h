#pragma once

#include "engine/layout/DataAsset.h"
#include "live/display/TapEffect.h"
#include "live/rules/LiveConfig.h"

// One set of tap effects, "tap_effect_01". Its effects are templates; a gap in a list means that nothing is shown.
class TapEffectConfig : public DataAsset {
public:
    struct Data : DataAsset {
        Setting<std::vector<NoteType>> TargetTypes{this, "TargetTypes"};
        // By Evaluation.
        Wired<TapEffect[]> TapEffects{this, "TapEffects", Optional};
        Wired<TapEffect> HoldEffect{this, "HoldEffect", Optional};
    };

    Wired<Data[]> DataList{this, "DataList"};
    // For a touch that hits nothing, by the lane's sound index.
    Wired<TapEffect[]> EmptyEffects{this, "EmptyEffects"};
    // By the number of lanes that the flick crosses.
    Wired<SlideFlickEffect[]> SlideFlickEffects{this, "SlideFlickEffects"};
};
