#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/EventRecords.h"

class TrumpCard;
struct EventMaster;

// Asks whether the player wants a new hand of cards. The old hand is lost with all points that are staked on it, and
// the new one costs one stamina.
class EventPokerFoldPopup : public QZVPopupContentBase {
public:
    using Data = std::shared_ptr<Shared::Services::EventPokerData>;

    using QZVPopupContentBase::ShowAsync;
    // If the player agrees, turns over `cards`, the cards on the screen, one by one to show the new hand. Then calls
    // `onFold`, and stores the new hand in `data`.
    Task<> ShowAsync(const EventMaster* master, std::vector<Ref<TrumpCard>> cards, Data data,
                     std::function<void()> onFold);

private:
    Wired<Label> _currentVoltageText{this, "_currentVoltageText"};
    Wired<Label> _afterVoltageText{this, "_afterVoltageText"};
    Setting<Color> _voltageValueLackColor{this, "_voltageValueLackColor"};
    Wired<Label> _confirmationText{this, "_confirmationText"};
    Wired<Label> _pointText{this, "_pointText"};
};
