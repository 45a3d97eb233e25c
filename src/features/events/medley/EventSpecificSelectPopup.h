#pragma once

#include "features/events/medley/EventMedleySelectCellModel.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class EventMedleySelectListView;

// Lets the player choose a set list. From then on, the power of decks is calculated with the bonus of that set list.
class EventSpecificSelectPopup : public QZVPopupContentBase {
public:
    using Choice = std::optional<EventMedleySelectCellModel>;

    // Returns nothing when the player cancels.
    Task<Choice> ShowAsync(std::vector<EventMedleySelectCellModel> setlists);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(std::vector<EventMedleySelectCellModel> setlists);

    Wired<EventMedleySelectListView> _listView{this, "_listView"};
    PopupAnswer<Choice> _answer{this};
};
