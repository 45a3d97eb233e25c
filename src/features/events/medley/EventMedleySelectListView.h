#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/events/medley/EventMedleySelectCellModel.h"
#include "framework/AutoCancellationTokenSource.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class DeckEventView;

// A set list: its songs, the player's best, and what is missing before it can be played.
class EventMedleySelectListCell : public SelectableListItemViewBase<EventMedleySelectCellModel> {
public:
    void UpdateData(const EventMedleySelectCellModel& data) override;

private:
    void ShowBest(const EventMedleySelectCellModel& data);
    void ShowWhatIsMissing(const EventMedleySelectCellModel& data);

    Wired<Button> _playButton{this, "_playButton"};
    Wired<Label> _title{this, "_title"};
    Wired<TextureImage[]> _jackets{this, "_jackets"};
    Wired<Label> _highScore{this, "_highScore"};
    Wired<Label> _rank{this, "_rank"};
    Wired<Label> _rankOrdinal{this, "_rankOrdinal"};
    Wired<Node> _playObject{this, "_playObject"};
    Wired<Node> _noPlayObject{this, "_noPlayObject"};
    Wired<Label> _pointShortageText{this, "_pointShortageText"};
    Wired<TextureImage> _resourceIcon{this, "_resourceIcon"};
    Wired<Label> _resourceShortageText{this, "_resourceShortageText"}; // It comes and goes with its parent.
    Wired<DeckEventView> _deckEventView{this, "_deckEventView"};
    Orvel::AutoCancellationTokenSource _loading;
};

class EventMedleySelectListView
    : public SelectableVerticalGridListManager<EventMedleySelectListCell, EventMedleySelectCellModel> {};
