#include "features/cards/training/UpgradePresenterForCardLevel.h"

#include "features/cards/training/UpgradingLevelView.h"
#include "ui/cards/CardIcon.h"
#include "ui/cards/CardTitleView.h"

REGISTER_COMPONENT(UpgradePresenterForCardLevel, UpgradePresenterForCard);

Task<> UpgradePresenterForCardLevel::InitializeAsync(std::shared_ptr<Shared::Objects::Card> card)
{
    _diffModel = CreateDiffModel(*card);
    _cardTitleView->SetData(*card);
    _cardIcon->SetDataAsync(card).Forget();
    return UpgradePresenterForCard::InitializeAsync(std::move(card));
}

void UpgradePresenterForCardLevel::UpdateView(int currentValue)
{
    _confirmButton->SetInteractable(!_selectModel->GetUsedStocks().empty());
    _diffModel->UpdateLevel({.Value = GetLevelValue(currentValue), .Exp = currentValue});
    _upgradingLevelView->SetData(*_diffModel);
    ShowPreview(_diffModel->After.Level);
}
