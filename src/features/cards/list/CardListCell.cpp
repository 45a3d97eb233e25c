#include "features/cards/list/CardListCell.h"

REGISTER_COMPONENT(CardListCell);

void CardListCell::UpdateData(const std::shared_ptr<Shared::Objects::Card>& card)
{
    _needsPicture |= card != _icon->Card();
    _icon->SetDataWithoutPicture(card, Context->IconSettings);

    const bool isSelectable = Context->IsSelectable(*card);
    _icon->SetInteractable(isSelectable);
    _isTakenText->SetActive(!isSelectable);
    _icon->SetSelectedNotationActive(isSelectable && Context->SelectingCard && Context->SelectingCard->Id == card->Id);
    if (Context->EventSpecificBonusMaster)
        _icon->PlayShinyEffect(Context->EventSpecificBonusMaster->GetMatchType(card->Master()));
}

void CardListCell::LoadPicture()
{
    if (std::exchange(_needsPicture, false))
        _icon->LoadPictureAsync().Forget();
}
