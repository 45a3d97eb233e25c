#include "framework/adv/view/ADVViewShaderEffect.h"

#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVDebugLog.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewShaderEffect);

Task<> ADVViewShaderEffect::ShowAsync(std::string effectName)
{
    const int hideCount = _hideCount;
    const auto effect = co_await ADVAssetLoader::LoadAsync<Template<Image>>(effectName);
    if (!effect) {
        ADVDebugLog::LogError("There is no effect " + effectName);
        Hide();
    }
    if (hideCount != _hideCount)
        co_return;
    const Ref<Image> sample = Instantiate(effect, GetNode());
    _effect->SetMaterial(sample->GetMaterial());
    Destroy(sample->GetNode());
    SetActive(true);
}

void ADVViewShaderEffect::Hide()
{
    ++_hideCount;
    SetActive(false);
}

} // namespace Orvel::ADV
