#include "ui/cards/CardTitleView.h"

#include "master/cards/CardMaster.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(CardTitleView);

void CardTitleView::SetData(const Shared::Objects::Card& card)
{
    _cardName->SetText(card.Master()->CardName);
    _characterName->SetText(card.Master()->Character()->FullName);
    _unitLogo->Show(card);
}
