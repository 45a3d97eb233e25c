#pragma once

#include "engine/layout/DataAsset.h"
#include "engine/motion/ClipPlayer.h"

// Says on which layer each clip of a player lies:
//     <AnimationLayerConfig><AnimationLayerConfigData id="_data" Clip="Stage.Lights" Layer="1"/></AnimationLayerConfig>
class AnimationLayerConfig : public DataAsset {
public:
    struct Data : DataAsset {
        Setting<std::shared_ptr<const Engine::Clip>> Clip{this, "Clip"};
        Setting<int> Layer{this, "Layer"};
    };

    // The first entry for a clip counts; one without an entry goes to layer 0.
    void Apply(Ref<ClipPlayer> animation) const;

private:
    Wired<Data[]> _data{this, "_data", Optional};
};
