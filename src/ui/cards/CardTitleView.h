#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Card.h"

class UnitLogo;

// The heading of a screen about one card: its title, its character and their band.
class CardTitleView : public Component {
public:
    void SetData(const Shared::Objects::Card& card);

private:
    Wired<UnitLogo> _unitLogo{this, "_unitLogo"};
    Wired<Label> _cardName{this, "_cardName"};
    Wired<Label> _characterName{this, "_characterName"};
};
