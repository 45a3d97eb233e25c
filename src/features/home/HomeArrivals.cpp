#include "features/home/HomeArrivals.h"

#include "app/tutorial/TutorialManager.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "core/Log.h"
#include "engine/layout/Clone.h"
#include "features/cards/unlocks/GrowthUnlocks.h"
#include "features/home/HomePresenter.h"
#include "features/information/InformationPopUp.h"
#include "features/information/InformationSaveData.h"
#include "features/items/ConvertedRewardsPopup.h"
#include "features/mileage/MileageRankPopup.h"
#include "features/music/presents/MusicPresentNotices.h"
#include "features/shop/DiamondShopPresenter.h"
#include "features/shop/boxes/DailyBoxAlertPopup.h"
#include "features/shop/boxes/DailyBoxExpirationSaveData.h"
#include "framework/PerLogin.h"
#include "framework/extensions/AnimationExtensions.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "shared/services/HomeRecords.h"
#include "ui/items/RewardListPopup.h"

#include <deque>

using Shared::Objects::Information;
using Shared::Services::HomeDailyBoxData;

namespace {

PerLogin<std::deque<HomeArrivals::Notice>> notices;

// A shop may have no effect of its own.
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

// One that is queued twice, or has been read meanwhile, is shown once.
Task<> ShowForcedNoticeAsync(Information notice)
{
    InformationSaveData readMarks = InformationSaveData::Load();
    if (readMarks.IsRead(notice))
        co_return;
    readMarks.MarkAsRead({notice});
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<InformationPopUp>();
    const auto leaves = std::make_shared<bool>(false);
    popup->OnLoadScene().Subscribe(Owner::Program(), [leaves] { *leaves = true; });
    popup->OnHide.Add(Owner::Program(), HomePresenter::RefreshIfShown);
    co_await popup->ShowAsync(notice);
    co_await popup->WaitHideAsync();
    if (*leaves)
        co_await CancelHere();
}

Task<> ShowBoxAlertAsync(int productId, HomeDailyBoxData box)
{
    auto saveData = DailyBoxExpirationSaveData::Load();
    const auto daysLeft = saveData.DueAlert(productId, box.ExpireAt);
    if (!daysLeft)
        co_return;
    const bool goesToShop = co_await OpenPopupAsync<DailyBoxAlertPopup>(productId, box);
    saveData.MarkAsRead(productId, *daysLeft);
    if (!goesToShop)
        co_return;
    SceneManager::LoadSceneAsync<DiamondShopPresenter>([productId](auto shop) {
        shop->SelectTab(productId);
        return Task<>();
    }).Forget();
    co_await CancelHere();
}

Task<> ShowMileageRankAsync(MileageRank rank)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<MileageRankPopup>();
    co_await popup->ShowCurrentMonthRankAsync(rank);
    co_await popup->WaitHideAsync();
}

} // namespace

void HomeArrivals::Add(Notice notice)
{
    notices->push_back(std::move(notice));
}

void HomeArrivals::Receive(const Shared::Services::HomeDataResponse& data)
{
    for (const auto& [title, effectId, rewards] : data.DeliveryPresents)
        Add([=] { return ShowDeliveryAsync(title, effectId, rewards); });
    if (data.Inventory && !data.Inventory->ConvertedRewards.empty())
        Add([inventory = data.Inventory] { return ConvertedRewardsPopup::ShowAsync(inventory); });
    for (auto& notice : ReceiveMusicPresents(data.MusicPresents))
        Add(std::move(notice));
    for (const Information& notice : data.ForceShowInformation)
        Add([notice] { return ShowForcedNoticeAsync(notice); });
    for (const auto& [productId, box] : data.DailyBoxes)
        Add([=] { return ShowBoxAlertAsync(productId, box); });
    // The server tells it once, so it must outlive a visit that one of the others ends.
    if (data.MileageRank && !TutorialManager::IsTutorial())
        Add([rank = *data.MileageRank] { return ShowMileageRankAsync(rank); });
}

Task<> HomeArrivals::ShowAllAsync()
{
    while (!notices->empty()) {
        const Notice notice = std::move(notices->front());
        notices->pop_front();
        if (const auto shown = co_await Outcome(notice()); !shown)
            LOG_ERROR("Home could not tell of something: {}", MessageOf(shown.Error()));
    }
    co_await ShowGrowthUnlocksAsync();
}
