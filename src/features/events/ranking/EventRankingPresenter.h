#pragma once

#include "engine/motion/Tween.h"
#include "features/events/common/EventSceneBase.h"
#include "features/events/ranking/EventRankingInfoCarousel.h"
#include "shared/services/EventRecords.h"

class TitleHeaderModule;

// The screen with the rankings of an event. Each ranking has a page, with tabs for the ranks around the player's own,
// for the top ranks, and for the points that certain ranks need.
class EventRankingPresenter : public EventSceneBase {
public:
    // The page and the tabs that the player has selected. They are kept when the screen is closed, and are selected
    // again when the player comes back.
    struct Context {
        int AggregationId = 0; // the aggregation whose ranking the selected page shows; 0 selects the first page
        std::shared_ptr<std::vector<int>> TabIndices = std::make_shared<std::vector<int>>();
    };
    using Pages = std::vector<EventRankingInfoCarouselCellData>;

    static void Load(const EventMaster* currentEvent, int aggregationId);
    static void LoadRaid(const Shared::Services::RaidBossInfo& bossInfo);

    using EventSceneBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* currentEvent, std::shared_ptr<Context> context,
                           std::function<Task<Pages>()> getPages);

private:
    void ShowPages(int dayNumber, std::function<bool(const EventRankingInfoCarouselCellData&)> isFirstShown);
    void SelectPage(int index);
    Task<> ChooseDayAsync();

    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    Wired<EventRankingInfoCarousel> _rankingInfoCarousel{this, "_rankingInfoCarousel"};
    Wired<CanvasGroup> _canvasDailyInfo{this, "_canvasDailyInfo"};
    Wired<Label> _textDailyInfo{this, "_textDailyInfo"};
    Wired<Button> _buttonChangeDay{this, "_buttonChangeDay"};
    std::shared_ptr<Context> _context;
    Pages _dataList;         // all pages, including the daily rankings of all days
    Pages _showableDataList; // the pages in the carousel, with one daily ranking at most
    int _shownDay = 0;       // 0 on a page for the whole event
    Tween _dailyInfoFade;
};
