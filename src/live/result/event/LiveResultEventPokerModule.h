#pragma once

#include "assets/sound/OutgameSE.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/logic/EventPoker.h"
#include "shared/services/EventData.h"

class TrumpCard;
struct EventMaster;

// Stages what a live has done to the player's hand: the new card, the friends that meet on the table, and with the
// seventh card the showdown. The server has decided every number.
class LiveResultEventPokerModule : public FadeModuleBase {
public:
    using Cards = Shared::Logic::EventPoker::Cards;

    // The best hand of five or more cards, and the cards that make it. Of equal ones the first counts.
    static std::pair<PokerHandCategory, Cards> GetHand(const Cards& cards);

    using FadeModuleBase::InitializeAsync;
    // Done when all has been shown.
    Task<> InitializeAsync(const EventMaster* master, std::shared_ptr<Shared::Services::EventPokerData> eventData,
                           bool isSeen);
    Task<> OpenAsync() override;

private:
    void ListenToButtons(const EventMaster* master);
    // With the newest card face down if it is still to be turned.
    Task<> LayTableAsync(bool hasNewCard);
    Task<> ShowCharacterHandAsync(const PokerCharacterHandMaster* hand);
    Task<> ShowdownAsync();
    Task<> PayOutAsync(float multiplier);

    Wired<TrumpCard[]> _cards{this, "_cards"};
    Wired<Label> _betTotal{this, "_betTotal"};
    Wired<Label> _betNow{this, "_betNow"};
    Wired<Button> _tipsButton{this, "_tipsButton"};
    Wired<Button> _foldButton{this, "_foldButton"};

    Wired<ClipPlayer> _characterHandAnimation{this, "_characterHandAnimation"};
    Wired<Label> _characterHandText{this, "_characterHandText"};
    Wired<Label> _characterHandCoinText{this, "_characterHandCoinText"};

    Wired<ClipPlayer> _cutin{this, "_cutin"};
    Wired<Label> _cutinHand{this, "_cutinHand"};
    Wired<Label> _cutinRate{this, "_cutinRate"};
    Wired<Button> _cutinFinishButton{this, "_cutinFinishButton"};
    // These two by PokerHandCategory.
    Setting<std::vector<std::string>> _handNames{this, "_handNames"};
    Setting<std::vector<OutgameSE>> _ses{this, "_ses"};

    Wired<ClipPlayer> _coinAnimation{this, "_coinAnimation"};
    Wired<Label> _getCoin{this, "_getCoin"};

    std::shared_ptr<Shared::Services::EventPokerData> _data;
    int _unshownCoins = 0; // of the character hands that are still to come
};
