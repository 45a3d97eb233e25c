#include "features/events/ranking/EventRankingPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "engine/net/RpcError.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/events/ranking/EventDailyRankingSelectPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/api/IEventRaidService.h"
#include "shared/api/IEventService.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"

using namespace Shared::Services;
using Shared::Objects::EventRank;
using Pages = EventRankingPresenter::Pages;
using Page = EventRankingInfoCarouselCellData;

namespace {

std::vector<EventRankingData> RowsOf(const std::vector<EventRank>& ranks, const EventAggregationBaseMaster* aggregation)
{
    std::vector<EventRankingData> rows;
    for (const EventRank& rank : ranks)
        rows.push_back({.Rank = rank.Rank,
                        .UserProfile = rank.UserProfile,
                        .PointTypeName = aggregation->PointTypeName,
                        .PointTypeIconPath = aggregation->GetPointTypeIconPath(),
                        .Point = rank.Point});
    return rows;
}

Page CreatePage(std::string name, const EventRankingInfo& info, const EventAggregationBaseMaster* aggregation,
                const EventRankingPresenter::Context& context)
{
    using enum CommonTextType;
    return {.RankingName = std::move(name),
            .TabIndices = context.TabIndices,
            .Tabs = {{GetText(MySelf), RowsOf(info.AroundMeRankings, aggregation), NotJoinRanking},
                     {"TOP20", RowsOf(info.TopRankings, aggregation), NoRankingData},
                     {GetText(Border), RowsOf(info.Borders, aggregation), NoRankingData}},
            .AggregationId = aggregation->Id};
}

Task<Pages> GetEventPagesAsync(const EventMaster* event, std::shared_ptr<EventRankingPresenter::Context> context)
{
    Pages pages;
    for (const auto& [key, info] : co_await ApiClient::Create<IEventService>().GetRankingsAsync(event->Id)) {
        // The tables may lack a ranking if an update could not be downloaded. Such a ranking is left out.
        const auto* aggregation = EventAggregationBaseMaster::GetOrDefault(std::get<0>(key));
        if (!aggregation)
            continue;
        const std::string name = Format(CommonTextType::RankingOf, aggregation->GetName());
        pages.push_back(CreatePage(name, info, aggregation, *context));
        pages.back().DayNumber = std::get<1>(key);
    }
    co_return pages;
}

EventRankingData CreateRaidBossHpBonusData(const RaidBossHpBonusUser& user)
{
    return {.OverwriteRankText = RaidBossHpBonusMaster::Get(user.HpBonusId)->Name,
            .UserProfile = user.Profile,
            .PointTypeName = GetText(CommonTextType::RaidHpBonusDate),
            .PointTypeIconPath = "ondemand/event/point_type_icon/time.png",
            .OverwritePointText = DateTexts::Short(user.ReachingTime)};
}

Task<Pages> GetRaidPagesAsync(RaidBossInfo boss, std::shared_ptr<EventRankingPresenter::Context> context)
{
    RaidRankingData ranking = co_await ApiClient::Create<IEventRaidService>().GetRankingAsync(boss.BossId, boss.Number);
    std::erase_if(ranking.HpBonusUsers,
                  [](const RaidBossHpBonusUser& user) { return !RaidBossHpBonusMaster::GetOrDefault(user.HpBonusId); });
    Page page = CreatePage(boss.Name(), ranking.RankingInfo, boss.Master()->Aggregation(), *context);
    EventRankingTab& bonuses = page.Tabs.emplace_back(
        GetText(CommonTextType::RaidHpBonus), std::vector<EventRankingData>(), CommonTextType::NoRaidHpBonusYet);
    std::ranges::transform(ranking.HpBonusUsers, std::back_inserter(bonuses.Rows), CreateRaidBossHpBonusData);
    co_return Pages{page};
}

Task<> OpenAsync(const EventMaster* event, std::shared_ptr<EventRankingPresenter::Context> context,
                 std::function<Task<Pages>()> getPages)
{
    return SceneManager::LoadSceneAsync<EventRankingPresenter>(
        [=](Ref<EventRankingPresenter> screen) { return screen->InitializeAsync(event, context, getPages); });
}

class EventRankingDebugStarter : public DebugStarterBase<EventRankingPresenter> {
    Task<> InitializeAsync(Ref<EventRankingPresenter> screen) override
    {
        const EventMaster* event = EventMaster::GetCurrent();
        const auto context = std::make_shared<EventRankingPresenter::Context>();
        return screen->InitializeAsync(event, context, [=] { return GetEventPagesAsync(event, context); });
    }
};

} // namespace

REGISTER_COMPONENT(EventRankingPresenter, EventSceneBase);
REGISTER_COMPONENT(EventRankingDebugStarter);

void EventRankingPresenter::Load(const EventMaster* currentEvent, int aggregationId)
{
    const auto context = std::make_shared<Context>(Context{.AggregationId = aggregationId});
    ::OpenAsync(currentEvent, context, [=] { return GetEventPagesAsync(currentEvent, context); }).Forget();
}

void EventRankingPresenter::LoadRaid(const RaidBossInfo& bossInfo)
{
    const auto context = std::make_shared<Context>();
    ::OpenAsync(EventMaster::Get(bossInfo.Master()->EventId), context, [=] {
        return GetRaidPagesAsync(bossInfo, context);
    }).Forget();
}

Task<> EventRankingPresenter::InitializeAsync(const EventMaster* currentEvent, std::shared_ptr<Context> context,
                                              std::function<Task<Pages>()> getPages)
{
    _master = currentEvent;
    _context = std::move(context);
    _titleHeaderModule->UpdateData(CommonTextType::Event, CommonTextType::Ranking);
    _canvasDailyInfo->SetAlpha(0);
    OnPress(this, _buttonChangeDay, [this] { return ChooseDayAsync(); });

    auto pages = co_await Outcome(getPages());
    if (pages.As<RpcError>()) {
        // Tells the player what is wrong. If the event is over, the game then goes to the home screen. Otherwise this
        // screen opens without pages.
        if (IsEventOver(pages))
            co_await EventEndedPopup::ShowAndLeaveAsync(_master);
        else
            co_await ExplainRefusalAsync(pages);
        co_return;
    }
    _dataList = std::move(*pages);
    if (_dataList.empty())
        co_return;

    const int lastDay = std::ranges::max_element(_dataList, {}, &Page::DayNumber)->DayNumber;
    ShowPages(lastDay, [wanted = _context->AggregationId](const Page& page) { return page.AggregationId == wanted; });
    _rankingInfoCarousel->OnSelectedChanged().Subscribe(this, [this](int index) { SelectPage(index); });
}

void EventRankingPresenter::ShowPages(int dayNumber, std::function<bool(const Page&)> isFirstShown)
{
    _showableDataList = _dataList;
    std::erase_if(_showableDataList,
                  [=](const Page& page) { return page.DayNumber != 0 && page.DayNumber != dayNumber; });
    std::ranges::stable_sort(_showableDataList, {}, &Page::AggregationId);
    const auto first = std::ranges::find_if(_showableDataList, isFirstShown);
    const auto index = first == _showableDataList.end() ? 0 : first - _showableDataList.begin();

    _rankingInfoCarousel->SetData(_showableDataList);
    _rankingInfoCarousel->Jump(static_cast<int>(index));
}

void EventRankingPresenter::SelectPage(int index)
{
    const Page& page = _showableDataList.at(index);
    _context->AggregationId = page.AggregationId;
    _shownDay = page.DayNumber;
    _buttonChangeDay->SetInteractable(_shownDay > 0);
    if (_shownDay > 0) {
        const auto [start, end] = _master->GetDailyRankingDateTime(_shownDay);
        _textDailyInfo->SetText(Format(CommonTextType::DailyRankingTopInfo, _shownDay, start, end));
    }
    _dailyInfoFade.Stop();
    _dailyInfoFade = Animate(this, Animated::Alpha(_canvasDailyInfo), _shownDay > 0 ? 1 : 0, FadeTime);
}

Task<> EventRankingPresenter::ChooseDayAsync()
{
    const auto days = std::ranges::count_if(_dataList, [](const Page& page) { return page.DayNumber > 0; });
    const int day = co_await OpenPopupAsync<EventDailyRankingSelectPopup>(_master, static_cast<int>(days), _shownDay);
    if (day > 0)
        ShowPages(day, [](const Page& page) { return page.DayNumber > 0; });
}
