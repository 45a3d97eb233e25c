#include "features/events/raid/EventRaidModule.h"

#include "assets/sound/SoundExtensions.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Waits.h"
#include "features/events/EventTermFilters.h"
#include "features/events/common/EventCommonButtonsView.h"
#include "features/events/raid/RaidBossSelectPresenter.h"
#include "features/events/raid/RaidParticipatedBossListPresenter.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/SceneManager.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/services/EventData.h"
#include "ui/items/RewardListPopup.h"

using namespace Shared::Services;

REGISTER_COMPONENT(EventRaidModule, FadeModuleBase);

namespace {

// Shows the rewards for the player's rank in the ranking by damage to this boss. The server has already put them into
// the present box.
Task<> TellRankingRewardAsync(RaidBossInfo boss)
{
    const auto rewards = EventRankingRewardMaster::GetRewards(boss.BossId, boss.Rank);
    if (!rewards.empty())
        co_await RewardListPopup::ShowAsync(boss.Name(), Format(CommonTextType::GotDamageRankingRewards, boss.Rank),
                                            rewards);
}

} // namespace

Task<> EventRaidModule::InitializeAsync(std::shared_ptr<EventRaidData> data, const EventMaster* master,
                                        Ref<EventCommonButtonsView> buttonContainer)
{
    using namespace EventMasterExtensions;
    const auto history = std::make_shared<RaidParticipatedBossListPresenter::Context>();
    TermFilter(SoundExtensions::AddSE(_participatedBossListButton->OnClick), master).Subscribe(this, [=] {
        SceneManager::LoadSceneAsync<RaidParticipatedBossListPresenter>(
            [=](Ref<RaidParticipatedBossListPresenter> screen) { return screen->InitializeAsync(master, history); })
            .Forget();
    });
    PointAggregateTermFilter(SoundExtensions::AddSE(_playSoloButton->OnClick), master).Subscribe(this, [master] {
        RaidBossSelectPresenter::Load(master, /*isMulti*/ false);
    });
    PointAggregateTermFilter(SoundExtensions::AddSE(_playMultiButton->OnClick), master).Subscribe(this, [master] {
        RaidBossSelectPresenter::Load(master, /*isMulti*/ true);
    });
    buttonContainer->AddButton(_participatedBossListButton);
    _totalDefeatCount->SetNumber(data->TotalDefeatCount);
    _data = std::move(data);
    return {};
}

Task<> EventRaidModule::FinishOpenAsync()
{
    co_await FadeModuleBase::FinishOpenAsync();
    // The event's main screen must have opened before the messages appear.
    co_await SceneManager::EndOfLoading(this);
    // The messages must not cover the event's rules, which may open first.
    co_await Until(this, [] { return !InputBlockController::IsBlocking() && !FindFirst<TipsPopUp>(); });
    for (const RaidBossInfo& boss : _data->DefeatBosses)
        co_await TellRankingRewardAsync(boss);
}
