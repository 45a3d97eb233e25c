#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/EventRecords.h"

class TrumpCard;
struct EventMaster;

// Offers to give up the hand, with all that is staked on it, for a new one. That costs one stamina.
class EventPokerFoldPopup : public QZVPopupContentBase {
public:
    using Data = std::shared_ptr<Shared::Services::EventPokerData>;

    using QZVPopupContentBase::ShowAsync;
    // The cards are those on the table, which then turn over one by one. The data gets the new hand at last; before
    // that, `onFold` is called.
    Task<> ShowAsync(const EventMaster* master, std::vector<Ref<TrumpCard>> cards, Data data,
                     std::function<void()> onFold);

private:
    Wired<Label> _currentVoltageText{this, "_currentVoltageText"};
    Wired<Label> _afterVoltageText{this, "_afterVoltageText"};
    Setting<Color> _voltageValueLackColor{this, "_voltageValueLackColor"};
    Wired<Label> _confirmationText{this, "_confirmationText"};
    Wired<Label> _pointText{this, "_pointText"};
};
