#include "ui/items/RequiredStockCell.h"

#include "shared/Player.h"
#include "ui/ColorPreset.h"

REGISTER_COMPONENT(RequiredStockCell);

void RequiredStockCell::SetData(int id, int requiredAmount, RewardCategory category, TextAlignment alignment)
{
    SetEmptyLook(false);
    _icon->SetIconAsync(id, true, category).Forget();
    const int owned = category == RewardCategory::DuplicateCard ? Shared::Objects::Card{.Id = id}.DuplicateCardCount()
                                                                : Player::GetStockNum(id);
    _icon->SetNumText(owned);
    _requiredText->SetNumber(requiredAmount);
    _isEnough = owned >= requiredAmount;

    if (!_defaultColor)
        _defaultColor = _stockText->GetColor();
    _stockText->SetColor(_isEnough ? *_defaultColor : ColorPreset::Shortage);
    _stockText->SetAlignment(alignment);
    _requiredText->SetAlignment(alignment);
    ToggleCover(false);
}

void RequiredStockCell::SetEmptyLook(bool isEmpty)
{
    _icon->SetActive(!isEmpty);
    _amount->SetActive(!isEmpty);
    _emptyPlace->SetActive(isEmpty);
}
