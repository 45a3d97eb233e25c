#include "features/cards/training/CardUpgradePresenter.h"

#include "features/cards/SingleCardDebugStarterBase.h"
#include "features/cards/items/UpgradeItemSelectModel.h"
#include "framework/appbase/Popup.h"
#include "master/cards/CardGrowthMasters.h"
#include "net/ApiClient.h"
#include "shared/api/ICardService.h"
#include "ui/cards/CardParameterView.h"

using namespace Shared::Objects;
using namespace Shared::Services;

class LimitBreakPresenter;

class CardUpgradeDebugStarter : public SingleCardDebugStarterBase<CardUpgradePresenter> {
    bool IsValid(const Card& card) const override { return card.CanLevelUp(); }
};

REGISTER_COMPONENT(CardUpgradePresenter, UpgradePresenterForCardLevel);
REGISTER_COMPONENT(CardUpgradeDebugStarter);

std::string CardUpgradePresenter::UpgradeName() const
{
    return GetText(CommonTextType::Training);
}

bool CardUpgradePresenter::CanUseItem(const StockMaster* stock) const
{
    return stock->Category == StockCategory::Exp;
}

std::shared_ptr<UseItemSelectModel> CardUpgradePresenter::CreateModel(const UseItemSelectModel::Items& items) const
{
    const int cap = CardExpMaster::Get(_card->MaxLevel())->TotalExp;
    return std::make_shared<CardUpgradeItemSelectModel>(_card->Level.Exp, cap, items, _card->Master());
}

ExpDiffModel CardUpgradePresenter::CreateDiffModel(const Card& card) const
{
    return {card.Level, card.LevelToExp()};
}

int CardUpgradePresenter::GetLevelValue(int currentValue) const
{
    return CardExpMaster::Where([&](const CardExpMaster* row) { return row->TotalExp <= currentValue; }).back()->Level;
}

void CardUpgradePresenter::ShowPreview(Level level)
{
    Card after = *_card;
    after.Level = level;
    _cardParameterView->SetData(*_card, after);
}

Task<UpgradeCardResponse> CardUpgradePresenter::ConnectAsync(UseItemSelectModel::Items usedStocks) const
{
    return ApiClient::Create<ICardService>().UpgradeCardAsync(_card->Id, std::move(usedStocks));
}

Task<> CardUpgradePresenter::OnExecuteAsync(Card cardBefore)
{
    if (_card->CanLevelUp())
        co_await SceneManager::ReloadActiveSceneAsync();
    else if (!_card->CanLimitBreak())
        co_await UpgradePresenterForCard::OnExecuteAsync(cardBefore);
    else if (co_await Popup().ShowOkCancelPopupAsync(Format(CommonTextType::MaxUpgraded, UpgradeName()),
                                                     CommonTextType::Close, CommonTextType::LimitBreak))
        co_await LoadAsync<LimitBreakPresenter>(_card->Id);
    else
        ExitUpgradeScenes();
}
