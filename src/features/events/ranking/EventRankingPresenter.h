#pragma once

#include "engine/motion/Tween.h"
#include "features/events/common/EventSceneBase.h"
#include "features/events/ranking/EventRankingInfoCarousel.h"
#include "shared/services/EventRecords.h"

class TitleHeaderModule;

// The rankings of an event, a page for each, with the rows around the player, the first places and the borders.
class EventRankingPresenter : public EventSceneBase {
public:
    // What the player has chosen. It outlives the screen, so that a way back finds the same page and tabs.
    struct Context {
        int AggregationId = 0; // 0: the first page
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
    Pages _dataList;         // all days
    Pages _showableDataList; // with one day of the daily ranking
    int _shownDay = 0;       // 0 on a page of the whole event
    Tween _dailyInfoFade;
};
