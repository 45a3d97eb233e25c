#include "features/cards/stacking/CardStackView.h"

#include "features/cards/stacking/CardStackCardView.h"
#include "master/cards/CardMaster.h"
#include "ui/cards/CardIcon.h"

REGISTER_COMPONENT(CardStackView);

void CardStackView::Render(std::shared_ptr<Shared::Objects::Card> card)
{
    const CardMaster* master = card->Master();
    _cardIcon->SetDataAsync(card).Forget();
    _cardName->SetText(master->CardName);
    _characterName->SetText(master->Character()->FullName);

    const int strongest = master->GetMaxParameterIndex();
    for (int index = 0; index < _parameterLabels.Count(); ++index)
        _parameterLabels[index]->SetActive(index == strongest);

    Shared::Objects::Card after = *card;
    after.StackCount = std::min(after.StackCount + 1, master->MaxStackCount());
    _beforeView->Render(*card, strongest);
    _afterView->Render(after, strongest);
}
