// Deliveries are the contents of a daily box, or items from an exchange shop that delivers later. When a delivery has
// arrived, the home screen plays an effect and shows what the player has got.

#include "app/home/HomeNews.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "engine/layout/Clone.h"
#include "framework/extensions/AnimationExtensions.h"
#include "framework/input/InputBlockController.h"
#include "shared/services/HomeRecords.h"
#include "ui/items/RewardListPopup.h"

namespace {

// Plays the effect and returns it. Returns null when there is no effect with this id. That is no error, because an
// exchange shop can deliver without an effect.
Task<Ref<ClipPlayer>> PlayDeliveryEffectAsync(int effectId)
{
    const auto block = InputBlockController::BlockWithUsing();
    const auto effect = co_await AssetBundleAssetLoader::Instance()->LoadAsync<Template<ClipPlayer>>(
        fmt::format("delivery_effect_{}", effectId));
    if (!effect)
        co_return nullptr;
    const Ref<ClipPlayer> played = Instantiate(effect);
    co_await Orvel::Extensions::AnimationExtensions::PlayAndWaitFinishedAsync(played);
    co_return played;
}

Task<> ShowDeliveryAsync(std::string title, int effectId, std::vector<Shared::Objects::Reward> rewards)
{
    const auto effect = co_await Outcome(PlayDeliveryEffectAsync(effectId));
    const OnExit remove([&effect] {
        if (effect && *effect)
            (*effect)->GetNode()->Destroy();
    });
    co_await RewardListPopup::ShowAsync(title, CommonTextType::ReceivedPresents, std::move(rewards));
}

const HomeNews deliveries(HomeOrder::Deliveries, [](const auto& news, HomeNews::Notices& notices) {
    for (const auto& [title, effectId, rewards] : news.DeliveryPresents)
        notices.push_back([=] { return ShowDeliveryAsync(title, effectId, rewards); });
});

} // namespace
