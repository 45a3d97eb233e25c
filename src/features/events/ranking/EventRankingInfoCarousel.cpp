#include "features/events/ranking/EventRankingInfoCarousel.h"

#include "master/events/EventAggregationMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(EventRankingInfoCarouselCellView);
REGISTER_COMPONENT(EventRankingInfoCarouselCell, LoopCellBase);
REGISTER_COMPONENT(EventRankingInfoCarousel, LoopListBase);

void EventRankingInfoCarouselCell::UpdateContent(const Ref<EventRankingInfoCarouselCellView>& view)
{
    view->Initialize(Index());
    PrerenderedCarouselCell::UpdateContent(view);
}

void EventRankingInfoCarouselCellView::Render()
{
    _rankingName->Run(_data.RankingName);
    _roomForDay->SetActive(_data.DayNumber > 0);
    ShowTerm();

    // The tabs are created only once. They stay when this page later shows another day, because all pages of an event
    // have the same tabs.
    if (_toggles.empty()) {
        _listManager->Initialize();
        std::vector<std::string> names;
        for (const EventRankingTab& tab : _data.Tabs)
            names.push_back(tab.Name);
        _toggles = _rankingTab->Create(names);
        _refill = ScrollToggleExtensions::Bind(_toggles, Ref<EventRankingListManager>(_listManager));
    }
    const int tab = std::clamp(StoredTab(), 0, static_cast<int>(_toggles.size()) - 1);
    _firstMyself = tab != 0;
    _selection.End();
    ToggleExtensions::ResetTogglesWithoutNotify(_toggles, tab);
    _selection = ToggleExtensions::OnSelectChanged(_toggles).Subscribe(this, [this](int shown) { ShowTab(shown); });
    if (!_firstMyself)
        _listManager->ScrollToMySelf();
}

// Shows the period of the ranking, if it has one of its own.
void EventRankingInfoCarouselCellView::ShowTerm()
{
    const auto* term = EventAggregationTermMaster::GetOrDefault(_data.AggregationId);
    _date->SetActive(term != nullptr);
    if (!term)
        return;
    _dateText->SetText(DateTexts::Period(term->StartDate, term->ReceptionCloseDate));
}

void EventRankingInfoCarouselCellView::ShowTab(int tab)
{
    const EventRankingTab& shown = _data.Tabs.at(tab);
    _emptyText->SetText(GetText(shown.WhyEmpty));
    _refill(shown.Rows, tab);
    if (tab == 0 && std::exchange(_firstMyself, false))
        _listManager->ScrollToMySelf();
    StoredTab() = tab;
}

int& EventRankingInfoCarouselCellView::StoredTab()
{
    std::vector<int>& tabs = *_data.TabIndices;
    if (std::ssize(tabs) <= _rankingIndex)
        tabs.resize(_rankingIndex + 1);
    return tabs[_rankingIndex];
}
