#include "ui/cards/CardNameView.h"

#include "master/cards/CardMaster.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/cards/RarityStarIcon.h"

REGISTER_COMPONENT(CardNameView);

void CardNameView::Render(const Shared::Objects::Card& card)
{
    _attributeIcon->Show(card);
    _cardNameText->SetText(card.Master()->GetCardAndCharacterName());
    _rarityStar->Show(card);
}
