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

// Shows how a live has changed the player's poker hand. The new card is turned over, and certain combinations of
// characters bring extra coins. After the seventh card, the coins for the hand are paid out. The server has already
// done all of this.
class LiveResultEventPokerModule : public FadeModuleBase {
public:
    using Cards = Shared::Logic::EventPoker::Cards;

    // Returns the best poker hand in five or more cards, and the cards that form it. When several hands are equally
    // good, returns the first.
    static std::pair<PokerHandCategory, Cards> GetHand(const Cards& cards);

    using FadeModuleBase::InitializeAsync;
    // Set `isSeen` if the player has already seen the animations. Everything is then shown at once. Otherwise the task
    // ends when all animations are over.
    Task<> InitializeAsync(const EventMaster* master, std::shared_ptr<Shared::Services::EventPokerData> eventData,
                           bool isSeen);
    Task<> OpenAsync() override;

private:
    void ListenToButtons(const EventMaster* master);
    // Shows the drawn cards. With `hasNewCard`, the newest one lies face down, to be turned over later.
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
    // _handNames and _ses are indexed by PokerHandCategory.
    Setting<std::vector<std::string>> _handNames{this, "_handNames"};
    Setting<std::vector<OutgameSE>> _ses{this, "_ses"};

    Wired<ClipPlayer> _coinAnimation{this, "_coinAnimation"};
    Wired<Label> _getCoin{this, "_getCoin"};

    std::shared_ptr<Shared::Services::EventPokerData> _data;
    int _unshownCoins = 0; // coins for new character combinations, which the labels do not include yet
};
