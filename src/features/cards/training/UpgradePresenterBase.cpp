#include "features/cards/training/UpgradePresenterBase.h"

#include "app/header/BackButtonModule.h"
#include "app/links/GoHome.h"
#include "assets/sound/SoundExtensions.h"
#include "features/cards/items/UseItemSelectView.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(UpgradePresenterBase, StandardSceneBase);

namespace {

Task<> LeaveTrainingAsync()
{
    if (!co_await SceneManager::BackToAsync([](Type screen) { return !screen.DerivesFrom<UpgradePresenterBase>(); }))
        co_await GoHomeAsync();
}

} // namespace

void UpgradePresenterBase::ExitUpgradeScenes()
{
    LeaveTrainingAsync().Forget();
}

void UpgradePresenterBase::KeepChoice(std::shared_ptr<UpgradeChoice> choice)
{
    _choice = std::move(choice);
    _selectModel->Choose(_choice->Items);
    _selectModel->OnRecalculated().Subscribe(this, [this] { _choice->Items = _selectModel->GetUsedStocks(); });
}

void UpgradePresenterBase::Initialize()
{
    UseItemSelectModel::Items items;
    for (const auto& [stockId, count] : Player::Data->Inventory.Stocks)
        if (const StockMaster* stock = StockMaster::GetOrDefault(stockId);
            count > 0 && stock && stock->IsValidTerm() && CanUseItem(stock))
            items[stockId] = count;
    _selectModel = CreateModel(items);
    _upgradeItemSelectView->Show(_selectModel);
    _selectModel->OnRecalculated().Subscribe(this, [this](int value) { UpdateView(value); });

    _resetButton->SetInteractable(!items.empty());
    _recommendButton->SetInteractable(!items.empty());
    OnPress(this, _resetButton, [this] { _selectModel->Reset(); });
    OnPress(this, _recommendButton, [this] { _selectModel->SetRecommendedSelections(); });
    OnPress(this, _confirmButton, [this] { return ExecuteAsync(); });
    SoundExtensions::AddSE(_backButtonModule->OnClickInScene(), OutgameSE::PrevButton).Add(this, ExitUpgradeScenes);
}
