#pragma once

#include "engine/layout/DataAsset.h"
#include "engine/motion/ClipPlayer.h"

// Assigns the clips of a ClipPlayer to layers:
//     <AnimationLayerConfig><AnimationLayerConfigData id="_data" Clip="Stage.Lights" Layer="1"/></AnimationLayerConfig>
class AnimationLayerConfig : public DataAsset {
public:
    struct Data : DataAsset {
        Setting<std::shared_ptr<const Engine::Clip>> Clip{this, "Clip"};
        Setting<int> Layer{this, "Layer"};
    };

    // When a clip has several entries, the first one counts. Clips without an entry go to layer 0.
    void Apply(Ref<ClipPlayer> animation) const;

private:
    Wired<Data[]> _data{this, "_data", Optional};
};
