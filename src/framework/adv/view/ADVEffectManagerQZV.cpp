#include "framework/adv/view/ADVEffectManagerQZV.h"

#include "framework/adv/ADVAssetLoader.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVEffectManagerQZV);

const EnumTable& DescribeEnum(ADVEffectLayer)
{
    using enum ADVEffectLayer;
    static const EnumTable table{
        {BeforeCharacter, "BeforeCharacter", "キャラ前"},
        {BehindCharacter, "BehindCharacter", "キャラ後"},
    };
    return table;
}

Task<> ADVEffectManagerQZV::ShowEffectAsync(std::string effectName, ADVEffectLayer layer, float fadeTime)
{
    if (!_effectDic.contains(effectName)) {
        const auto film = co_await ADVAssetLoader::LoadAsync<Template<ADVEffectController>>(effectName);
        if (!film)
            throw std::runtime_error("There is no film " + effectName);
        // Another command may have created the same film while this one was loading it.
        if (!_effectDic.contains(effectName))
            _effectDic[effectName] = Instantiate(film, GetNode());
    }
    const Ref<ADVEffectController> effect = _effectDic.at(effectName);
    effect->GetNode()->SetParent(_layers[std::to_underlying(layer)]);
    co_await effect->ShowAsync(fadeTime);
}

Task<> ADVEffectManagerQZV::HideEffectAsync(const std::string& effectName, float fadeTime)
{
    const Ref<ADVEffectController>* effect = _effectDic.Find(effectName);
    return effect ? (*effect)->HideAsync(fadeTime) : Task<>();
}

} // namespace Orvel::ADV
