#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Button.h"
#include "shared/objects/Card.h"

class CardIconAndParametersView;
struct CardListContext;
class CardListView;

// The base of screens on which the player chooses the card for one slot of a deck, and sees what would change.
// Confirming without a card empties the slot, except for the main members of the main deck.
class SlotCardSelectSceneBase : public StandardSceneBase {
protected:
    using CardPointer = std::shared_ptr<Shared::Objects::Card>;

    Task<> OfferAsync(CardPointer present, std::vector<CardPointer> cards, std::shared_ptr<CardListContext> context,
                      std::function<Task<>(CardPointer)> decide);

    Wired<Node> _emptyingHint{this, "_emptyingHint"};

private:
    Wired<CardIconAndParametersView> _beforeCardView{this, "_beforeCardView"};
    Wired<CardIconAndParametersView> _afterCardView{this, "_afterCardView"};
    Wired<CardListView> _listView{this, "_listView"};
    Wired<Button> _decideButton{this, "_decideButton"};
    CardPointer _afterCard;
};
