#include "features/missions/panels/MissionPanelModule.h"

#include "app/tutorial/TutorialManager.h"
#include "engine/tasks/Waits.h"
#include "features/items/ConvertedRewardsPopup.h"
#include "features/missions/panels/MissionAllCompleteRewardView.h"
#include "features/missions/panels/MissionBannerSelector.h"
#include "features/missions/panels/MissionNeedSubscriptionView.h"
#include "features/missions/panels/MissionPanelView.h"
#include "features/missions/panels/MissionStepSelector.h"
#include "framework/input/InputBlockController.h"
#include "framework/input/WithInput.h"
#include "framework/scene/SceneManager.h"
#include "shared/helpers/TableFilter.h"
#include "ui/items/RewardListPopup.h"

using Shared::Services::MissionGroup;
using Shared::Services::MissionPanel;

REGISTER_COMPONENT(MissionPanelModule, FadeModuleBase);

namespace {

void AppendRewards(RewardListPopup::Rewards& rewards, const std::vector<const RewardMaster*>& rows)
{
    for (const RewardMaster* row : rows)
        rewards.push_back(row->ToReward());
}

} // namespace

void MissionPanelModule::OnWake()
{
    FadeModuleBase::OnWake();
    _bannerSelector->OnSelectChanged().Subscribe(this, [this](int index) { ShowBanner(index); });
    _stepSelector->OnSelectChanged().Subscribe(this, [this](int index) { _played = PlayStepAsync(index); });
}

Task<> MissionPanelModule::SetDataAsync(std::vector<const MissionPanelMaster*> panels,
                                        std::shared_ptr<Response> response)
{
    _response = response;
    SetUpBanners(panels);
    if (TutorialManager::IsMainTutorial() && IsFirstStepDone()) {
        // The player has quit the game right after the tutorial's last stamp, and has started it again. The stamp is
        // not shown a second time, so the tutorial is finished here.
        co_await SceneManager::EndOfLoading(this);
        co_return co_await TutorialManager::FinishBeginningAsync();
    }
    if (std::ranges::none_of(_banners, &BannerData::HasReward)) {
        const auto unfinished = std::ranges::find_if(_banners, &BannerData::HasUncompletedMission);
        _bannerSelector->Select(unfinished == _banners.end() ? 0 : unfinished - _banners.begin());
        co_return;
    }

    for (int index = 0; index < std::ssize(_banners); ++index) {
        if (!_banners[index].HasReward)
            continue;
        _bannerSelector->Select(index);
        const auto goesOnElsewhere = co_await Outcome(_played);
        co_await ConvertedRewardsPopup::ShowAsync(response->Inventory);
        if (*goesOnElsewhere)
            co_return co_await SetDataAsync(panels, response);
    }
}

void MissionPanelModule::SetUpBanners(std::vector<const MissionPanelMaster*> panels)
{
    std::ranges::stable_sort(panels, {}, &MissionPanelMaster::Step);
    std::map<std::pair<int, int>, std::vector<const MissionPanelMaster*>> byBanner;
    for (const MissionPanelMaster* panel : panels)
        byBanner[{panel->GroupPrimaryKey, panel->BannerGroup}].push_back(panel);

    _banners.clear();
    std::vector<MissionBanner> banners;
    for (const auto& [key, steps] : byBanner) {
        banners.push_back({steps.front()->Group(), steps.front()->BannerGroup});
        ReadStatus(_banners.emplace_back(banners.back(), steps));
    }
    _bannerSelector->SetData(std::move(banners));
    _bannerSelector->GetNode()->Parent()->SetActive(!_banners.empty());
    _emptyMessage->SetActive(_banners.empty());
}

// Finds out how far the player is with this banner. If the reply contains the group but not all of its panels, adds an
// empty status for each missing panel. This must happen before a panel is shown, because PlayStepAsync() keeps pointers
// into the reply, which would become invalid if an entry were added later.
void MissionPanelModule::ReadStatus(BannerData& banner) const
{
    MissionGroup* group = _response->Groups.Find(banner.Banner.Group->Id);
    if (!group)
        return;
    const int lastIndex = std::ssize(banner.Panels) - 1;
    banner.SelectedStepIndex = lastIndex;
    for (int index = lastIndex; index >= 0; --index) {
        const MissionPanel& status = group->Panels[banner.Panels[index]->Id];
        if (status.State != AchieveState::Completed)
            banner.SelectedStepIndex = index;
        banner.HasReward |= !status.RewardedIds.empty();
        banner.HasUncompletedMission |= status.State == AchieveState::None;
    }
}

bool MissionPanelModule::IsFirstStepDone() const
{
    if (_banners.empty())
        return false;
    const MissionPanelMaster* panel = _banners.front().Panels.front();
    const MissionGroup* group = _response->Groups.Find(panel->GroupPrimaryKey);
    return group && group->Panels.at(panel->Id).State == AchieveState::Completed;
}

void MissionPanelModule::ShowBanner(int index)
{
    const BannerData& banner = _banners[index];
    const bool needsSubscription = !banner.Banner.Group->IsSubscriptionValid(_response->SubscriptionStatuses);
    _needSubscriptionView->SetActive(needsSubscription);
    if (needsSubscription)
        _needSubscriptionView->SetData(banner.Banner.Group);
    _stepSelector->SetActive(banner.Panels.size() > 1);
    _stepSelector->SetData(banner.Panels);
    _stepSelector->Select(banner.SelectedStepIndex);
}

Task<bool> MissionPanelModule::PlayStepAsync(int index)
{
    BannerData& banner = _banners[_bannerSelector->CurrentIndex()];
    banner.SelectedStepIndex = index;
    const MissionPanelMaster* panel = banner.Panels[index];
    const int lastStep = banner.Panels.back()->Step;
    const std::shared_ptr<Response> response = _response;
    MissionGroup* group = response->Groups.Find(panel->GroupPrimaryKey);
    MissionPanel* status = group ? &group->Panels.at(panel->Id) : nullptr;
    if (status) {
        // The tables lack some of the missions if an update could not be downloaded. Such missions are left out.
        TableFilter filter;
        filter.Keep<MissionDetailMaster>(status->Values);
        filter.Keep<MissionDetailMaster>(status->RewardedIds);
    }
    const Ref<MissionPanelView> view = status ? PanelViewFor(status->Values.size()) : nullptr;
    ShowOnly(view);
    _allCompleteRewardView->SetData(panel, status);
    if (!status)
        co_return false;

    RewardListPopup::Rewards rewards;
    for (const int id : status->RewardedIds)
        AppendRewards(rewards, MissionDetailMaster::Get(id)->Rewards());
    {
        const auto block = InputBlockController::BlockWithUsing();
        const Task<> stamped = view->SetDataAsync(*status, group->Step >= panel->Step, response);
        // SetDataAsync() has removed the missions that it is stamping from RewardedIds. The missions that are left have
        // no row in the view, so they are dropped.
        status->RewardedIds.clear();
        co_await stamped;
    }
    // Waits until this screen has opened. A popup that is shown earlier would close together with the previous screen,
    // and the rest of this function would never run.
    co_await SceneManager::EndOfLoading(this);
    co_await RewardListPopup::ShowAsync(CommonTextType::AchievedRewards, "", std::exchange(rewards, {}));
    if (TutorialManager::IsMainTutorial())
        view->ShowTutorialNavigator();
    if (status->State != AchieveState::JustComplete)
        co_return false;

    {
        const auto block = InputBlockController::BlockWithUsing();
        co_await _allCompleteRewardView->PlayJustCompleteAnimationAsync(panel);
    }
    status->State = AchieveState::Completed;
    AppendRewards(rewards, panel->AllCompleteRewards());
    co_await RewardListPopup::ShowAsync(CommonTextType::CompleteRewards, "", rewards);
    if (TutorialManager::IsMainTutorial()) {
        // FinishBeginningAsync() opens another screen, so nothing more is shown here.
        co_await WithInputAsync([] { return TutorialManager::FinishBeginningAsync(); });
        co_return false;
    }
    if (panel->Step == group->Step)
        co_return false;
    if (lastStep < group->Step)
        co_return true;
    _stepSelector->Select(index + 1);
    co_return co_await _played;
}

Ref<MissionPanelView> MissionPanelModule::PanelViewFor(std::size_t missionCount) const
{
    for (const Ref<MissionPanelView>& view : _panelViews)
        if (std::cmp_greater_equal(view->CellNum(), missionCount))
            return view;
    return _panelViews[_panelViews.size() - 1];
}

void MissionPanelModule::ShowOnly(Ref<MissionPanelView> shown)
{
    for (const Ref<MissionPanelView>& view : _panelViews)
        view->SetActive(view == shown);
}
