#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class CardIcon;
class CardStackCardView;

// Compares a card as it is now with the same card after one more stacking.
class CardStackView : public Component {
public:
    void Render(std::shared_ptr<Shared::Objects::Card> card);

private:
    Wired<CardIcon> _cardIcon{this, "_cardIcon"};
    Wired<Label> _cardName{this, "_cardName"};
    Wired<Label> _characterName{this, "_characterName"};
    Wired<Node[]> _parameterLabels{this, "_parameterLabels"};
    Wired<CardStackCardView> _beforeView{this, "_beforeView"};
    Wired<CardStackCardView> _afterView{this, "_afterView"};
};
