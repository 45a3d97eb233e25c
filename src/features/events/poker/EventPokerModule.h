#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/services/EventRecords.h"

class EventCommonButtonsView;
class TrumpCard;
struct EventMaster;

// What a poker event adds to its main screen: the player's hand, and buttons to play for more cards, to get a new hand,
// and to open the ranking by chips. The code also calls the chips coins.
class EventPokerModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<Shared::Services::EventPokerData> data, const EventMaster* master,
                           Ref<EventCommonButtonsView> buttonContainer, Shared::Services::EventInfo info);

private:
    void ShowCoinRanking(const EventMaster* master, Ref<EventCommonButtonsView> buttonContainer,
                         const Shared::Services::EventInfo& info);

    Wired<Button> _liveButton{this, "_liveButton"};
    Wired<Button> _cardCheckButton{this, "_cardCheckButton"};
    Wired<TrumpCard[]> _cards{this, "_cards"};
    Wired<Button> _coinRankingButton{this, "_coinRankingButton"};
    Wired<Label> _rankText{this, "_rankText"};
    Wired<Button> _foldButton{this, "_foldButton"};
};
