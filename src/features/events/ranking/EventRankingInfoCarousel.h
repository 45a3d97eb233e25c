#pragma once

#include "engine/widgets/Toggle.h"
#include "features/events/ranking/EventRankingListManager.h"
#include "ui/carousel/PrerenderredCarousel.h"

class LoopText;
class Tab;
enum class CommonTextType;

struct EventRankingTab {
    std::string Name;
    std::vector<EventRankingData> Rows;
    CommonTextType WhyEmpty{}; // what it says without rows
};

// One ranking: of the whole event, or of one of its days.
struct EventRankingInfoCarouselCellData {
    std::string RankingName;
    std::shared_ptr<std::vector<int>> TabIndices; // the chosen tab of each page, shared by all pages
    std::vector<EventRankingTab> Tabs;
    int DayNumber = 0; // 0: the whole event
    int AggregationId = 0;
};

class EventRankingInfoCarouselCellView : public PrerenderedCarouselCellView<EventRankingInfoCarouselCellData> {
public:
    // The page's place among those that are shown.
    void Initialize(int rankingIndex) { _rankingIndex = rankingIndex; }

protected:
    void Render() override;

private:
    void ShowTerm();
    void ShowTab(int tab);
    int& StoredTab();

    Wired<LoopText> _rankingName{this, "_rankingName"};
    Wired<Tab> _rankingTab{this, "_rankingTab"};
    Wired<EventRankingListManager> _listManager{this, "_listManager"};
    Wired<Label> _emptyText{this, "_emptyText"};
    Wired<Node> _date{this, "_date"};
    Wired<Label> _dateText{this, "_dateText"};
    Wired<Node> _roomForDay{this, "_roomForDay"};
    int _rankingIndex = 0;
    // The player's own row is sought when its tab is first shown.
    bool _firstMyself = false;
    std::vector<Ref<Toggle>> _toggles;
    std::function<void(std::vector<EventRankingData>, int tab)> _refill;
    Subscription _selection;
};

class EventRankingInfoCarouselCell : public PrerenderedCarouselCell<EventRankingInfoCarouselCellView> {
protected:
    void UpdateContent(const Ref<EventRankingInfoCarouselCellView>& view) override;
};

class EventRankingInfoCarousel
    : public PrerenderredCarousel<EventRankingInfoCarouselCellView, EventRankingInfoCarouselCellData> {};
