#pragma once

#include "core/OrderedMap.h"
#include "framework/adv/view/ADVEffectController.h"

namespace Orvel::ADV {

// Where a film lies. Scripts name the layers by their texts.
enum class ADVEffectLayer { BeforeCharacter, BehindCharacter };
const EnumTable& DescribeEnum(ADVEffectLayer);

// The game's films: each is made when it is first shown, and kept until the stage goes.
class ADVEffectManagerQZV : public Component {
public:
    static constexpr float DefaultFadeTime = 0.2f;

    // The name is that of a template. Fails when there is no such film.
    Task<> ShowEffectAsync(std::string effectName, ADVEffectLayer layer, float fadeTime = DefaultFadeTime);
    // Does nothing for one that was never shown.
    Task<> HideEffectAsync(const std::string& effectName, float fadeTime = DefaultFadeTime);

private:
    Wired<Node[]> _layers{this, "_layers"};
    OrderedMap<std::string, Ref<ADVEffectController>> _effectDic;
};

} // namespace Orvel::ADV
