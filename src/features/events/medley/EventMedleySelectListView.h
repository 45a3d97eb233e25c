#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/events/medley/EventMedleySelectCellModel.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class DeckEventView;
class MedleyJacketsView;
class SetlistBestView;

// The cell of a set list. It shows the songs and the player's best score. If the player lacks points or tickets for the
// set list, it also shows how many are required.
class EventMedleySelectListCell : public SelectableListItemViewBase<EventMedleySelectCellModel> {
public:
    void UpdateData(const EventMedleySelectCellModel& data) override;

private:
    void ShowWhatIsMissing(const EventMedleySelectCellModel& data);

    Wired<Button> _playButton{this, "_playButton"};
    Wired<Label> _title{this, "_title"};
    Wired<MedleyJacketsView> _jackets{this, "_jackets"};
    Wired<SetlistBestView> _best{this, "_best"};
    Wired<Label> _pointShortageText{this, "_pointShortageText"};
    Wired<TextureImage> _resourceIcon{this, "_resourceIcon"};
    // The parent node of this label is shown only when the player lacks tickets.
    Wired<Label> _resourceShortageText{this, "_resourceShortageText"};
    Wired<DeckEventView> _deckEventView{this, "_deckEventView"};
};

class EventMedleySelectListView
    : public SelectableVerticalGridListManager<EventMedleySelectListCell, EventMedleySelectCellModel> {};
