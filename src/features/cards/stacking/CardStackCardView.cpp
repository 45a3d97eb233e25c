#include "features/cards/stacking/CardStackCardView.h"

#include "features/cards/detail/CardSkillView.h"
#include "ui/cards/CardStackCountIcon.h"

REGISTER_COMPONENT(CardStackCardView);

void CardStackCardView::Render(const Shared::Objects::Card& card, int index)
{
    _stackCount->Render(card);
    _parameter->SetNumber(card.GetParameters().at(index));
    _passiveLevel->SetNumber(card.PassiveSkillLevel());
    _passiveDescription->SetData(card);
}
