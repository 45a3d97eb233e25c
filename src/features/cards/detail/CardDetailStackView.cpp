#include "features/cards/detail/CardDetailStackView.h"

#include "features/cards/ISingleCardPresenter.h"
#include "features/cards/stacking/CardStackTrack.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"
#include "ui/items/StockIcon.h"

REGISTER_COMPONENT(CardDetailStackView);

class CardStackPresenter;

void CardDetailStackView::SetData(const Shared::Objects::Card& card)
{
    const bool stacks = card.Master()->MaxStackCount() > 0;
    _enableObject->SetActive(stacks);
    _disableObject->SetActive(!stacks);
    if (!stacks)
        return;

    _track->ShowAsync(card).Forget();
    _level->SetNumber(card.PassiveSkillLevel());
    _stockIcon->SetIconAsync(card.Id, true, RewardCategory::DuplicateCard).Forget();
    _stockIcon->SetNumText(card.DuplicateCardCount());
    _button->SetInteractable(card.CanStack());
    OnPress(this, _button, [id = card.Id] { return ISingleCardPresenter::LoadAsync<CardStackPresenter>(id); });
}
