#pragma once

#include "engine/widgets/Button.h"
#include "features/events/medley/EventMedleySelectCellModel.h"
#include "features/events/specific/EventSpecificSelectView.h"

class DeckEventView;
class MedleyJacketsView;
class SetlistBestView;

namespace Engine {
class Label;
}

// During a medley event, shows for which set list the deck's power is calculated. The player can choose another set
// list, and the choice is saved.
class MedleyEventSpecificSelectView : public EventSpecificSelectView {
public:
    Task<> InitializeAsync(const EventMaster* eventMaster, const IParameterBonusMaster* bonusMaster) override;

private:
    Task<> ChangeAsync(std::vector<EventMedleySelectCellModel> setlists);
    void Show(const EventMedleySelectCellModel& current);

    Wired<Button> _changeSetlistButton{this, "_changeSetlistButton"};
    Wired<Label> _targetNameText{this, "_targetNameText"};
    Wired<DeckEventView> _deckEventView{this, "_deckEventView"};
    Wired<MedleyJacketsView> _jackets{this, "_jackets"};
    Wired<SetlistBestView> _best{this, "_best"};
};
