#include "framework/adv/view/ADVViewAnimationEffect.h"

#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVPlayParams.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewAnimationEffect);

Task<> ADVViewAnimationEffect::ShowAsync(std::string effectName)
{
    const int hideCount = _hideCount;
    SetActive(true);
    const auto effect = co_await ADVAssetLoader::LoadAsync<Template<ClipPlayer>>(effectName);
    if (!effect) {
        ADVDebugLog::LogError("There is no effect " + effectName);
        Hide();
    }
    if (hideCount != _hideCount)
        co_return;
    const Ref<ClipPlayer> player = Instantiate(effect, GetNode());
    _effects.push_back(player->GetNode());
    if (player->Play() && player->DefaultState()->Ending() == ClipEnding::Once && AtViewSpeed(1) > 0)
        co_await CatchCancel(player->Finished());
}

void ADVViewAnimationEffect::Hide()
{
    ++_hideCount;
    SetActive(false);
    for (const Ref<Node>& effect : std::exchange(_effects, {}))
        Destroy(effect);
}

} // namespace Orvel::ADV
