#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/services/EventData.h"

class TrumpCard;
struct EventMaster;

// Shows the player's hand of cards, and the points that are staked on it.
class EventPokerCardCheckPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    Task<> ShowAsync(const EventMaster* currentEvent, Shared::Services::EventPokerData data);

private:
    Wired<TextureImage> _logo{this, "_logo"};
    Wired<Label> _point{this, "_point"};
    Wired<Button> _tableButton{this, "_tableButton"};
    Wired<TrumpCard[]> _cards{this, "_cards"};
};

namespace EventPokerHandTipsPopup {

// Explains what the different hands are called, and what they pay.
Task<> ShowPopupAsync();

} // namespace EventPokerHandTipsPopup
