#pragma once

#include "core/OrderedMap.h"
#include "framework/adv/view/ADVEffectController.h"

namespace Orvel::ADV {

// Whether a film is shown in front of the characters or behind them. Scripts use the Japanese names from
// DescribeEnum().
enum class ADVEffectLayer { BeforeCharacter, BehindCharacter };
const EnumTable& DescribeEnum(ADVEffectLayer);

// Shows and hides films. Each film is created when it is first shown, and kept until the stage is destroyed.
class ADVEffectManagerQZV : public Component {
public:
    static constexpr float DefaultFadeTime = 0.2f;

    // `effectName` is the name of the film's template. Fails when there is no such template.
    Task<> ShowEffectAsync(std::string effectName, ADVEffectLayer layer, float fadeTime = DefaultFadeTime);
    // Does nothing when the film has never been shown.
    Task<> HideEffectAsync(const std::string& effectName, float fadeTime = DefaultFadeTime);

private:
    Wired<Node[]> _layers{this, "_layers"};
    OrderedMap<std::string, Ref<ADVEffectController>> _effectDic;
};

} // namespace Orvel::ADV
