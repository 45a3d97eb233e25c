#include "ui/animation/AnimationLayerConfig.h"

REGISTER_COMPONENT(AnimationLayerConfig, DataAsset);
REGISTER_COMPONENT(AnimationLayerConfig::Data, DataAsset).Named("AnimationLayerConfigData");

void AnimationLayerConfig::Apply(Ref<ClipPlayer> animation) const
{
    for (ClipState& state : animation->States()) {
        const auto entry =
            std::ranges::find_if(_data, [&](const Ref<Data>& data) { return *data->Clip == state.GetClip(); });
        state.layer = entry == _data.end() ? 0 : *(*entry)->Layer;
    }
}
