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
    CommonTextType WhyEmpty{}; // the message when there are no rows
};

// A page with one ranking, such as that of the whole event or of one day. The tabs show parts of this ranking, such as
// the places around the player, or the best 20.
struct EventRankingInfoCarouselCellData {
    std::string RankingName;
    std::shared_ptr<std::vector<int>> TabIndices; // the selected tab of each page; all pages share this list
    std::vector<EventRankingTab> Tabs;
    int DayNumber = 0; // 0 for the whole event
    int AggregationId = 0;
};

class EventRankingInfoCarouselCellView : public PrerenderedCarouselCellView<EventRankingInfoCarouselCellData> {
public:
    // `rankingIndex` is the position of this page in the carousel.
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
    // Whether the list scrolls to the player's own row the next time that the first tab is selected.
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
