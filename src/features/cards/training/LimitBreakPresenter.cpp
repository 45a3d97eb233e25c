#include "features/cards/training/LimitBreakPresenter.h"

#include "app/links/LinkTargets.h"
#include "features/cards/SingleCardDebugStarterBase.h"
#include "features/cards/items/LimitBreakItemSelectModel.h"
#include "features/cards/items/UseItemSelectView.h"
#include "features/cards/training/LimitBreakResultPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/items/ExchangeMaster.h"
#include "net/ApiClient.h"
#include "shared/api/ICardService.h"
#include "ui/cards/LimitBreakIcon.h"
#include "ui/gauges/UsingNumberGauge.h"
#include "ui/items/RequiredStockList.h"

using namespace Shared::Objects;
using namespace Shared::Services;

class CardUpgradePresenter;

class LimitBreakDebugStarter : public SingleCardDebugStarterBase<LimitBreakPresenter> {
    bool IsValid(const Card& card) const override { return card.CanLimitBreak(); }
};

REGISTER_COMPONENT(LimitBreakPresenter, UpgradePresenterForCard);
REGISTER_COMPONENT(LimitBreakDebugStarter);

Task<> LimitBreakPresenter::InitializeAsync(std::shared_ptr<Card> card)
{
    // When the player comes back to this screen, the card may have no limit break left. CancelHere() then skips this
    // screen, and the game opens the screen before it.
    if (!card->CanLimitBreak())
        co_await CancelHere();
    _cardIcons->SetIcon(card);
    ShowPriceOf(*card);
    co_await UpgradePresenterForCard::InitializeAsync(std::move(card));

    std::int64_t ownedValue = 0;
    for (const UseItemModel& item : _selectModel->ItemModels())
        ownedValue += std::int64_t{item.OwnedNum} * item.EffectValue;
    if (_neededLimitBreakItemNum == 0)
        HideChoice();
    else if (ownedValue < _neededLimitBreakItemNum)
        OfferExchangeShop();
}

void LimitBreakPresenter::ShowPriceOf(const Card& card)
{
    constexpr int Places = 4;

    _enoughItems = card.CanLimitBreak();
    int emptyPlaces = Places;
    _requiredStockList->Clear();
    for (const LimitBreakItemMaster* row : card.Master()->GetLimitBreakItemMasters(card.LimitBreakCount + 1)) {
        if (row->Stock()->Category != StockCategory::LimitBreak) {
            _enoughItems &= _requiredStockList->Add(row->StockPrimaryKey, row->Amount)->IsEnough();
            --emptyPlaces;
        } else if (_neededLimitBreakItemNum == 0) {
            _baseLimitBreakItemEffect = std::max(1, row->Stock()->Exp);
            _neededLimitBreakItemNum = row->Amount * row->Stock()->Exp;
        }
    }
    for (; emptyPlaces > 0; --emptyPlaces)
        _requiredStockList->Add();
}

void LimitBreakPresenter::HideChoice()
{
    const StockMaster* item = StockMaster::FirstOrDefault(
        [](const StockMaster* stock) { return stock->Category == StockCategory::LimitBreak; });
    _upgradeItemSelectView->SetNotFoundMessage(item ? Format(CommonTextType::NoUseOf, item->Name) : "");
    _limitBreakItemUsageIndicator->GetNode()->Parent()->SetActive(false);
    _resetButton->SetActive(false);
    _recommendButton->SetActive(false);
}

// Replaces the confirm button by one that leads to a shop with the missing items. When no shop sells them, the confirm
// button stays, but is disabled.
void LimitBreakPresenter::OfferExchangeShop()
{
    const ExchangeItemMaster* offer = ExchangeItemMaster::FirstOrDefault([this](const ExchangeItemMaster* row) {
        return row->RewardCategory == RewardCategory::Stock && CanUseItem(StockMaster::Get(row->RewardId))
               && row->IsValidTerm();
    });
    if (!offer)
        return;
    const LinkItems link(fmt::format("ExchangeShopTop,{}", offer->Exchange()->Id));
    _confirmButton->SetActive(false);
    _exchangeShopButton->SetActive(true);
    OnPress(this, _exchangeShopButton, [link] { SceneLink::Open(link); });
}

std::string LimitBreakPresenter::UpgradeName() const
{
    return GetText(CommonTextType::LimitBreak);
}

bool LimitBreakPresenter::CanUseItem(const StockMaster* stock) const
{
    return _neededLimitBreakItemNum != 0 && Shared::Logic::UpgradeItems::CanLimitBreak(stock, _card->Master());
}

std::shared_ptr<UseItemSelectModel> LimitBreakPresenter::CreateModel(const UseItemSelectModel::Items& items) const
{
    return std::make_shared<LimitBreakItemSelectModel>(_neededLimitBreakItemNum, items);
}

void LimitBreakPresenter::UpdateView(int usingNum)
{
    if (_neededLimitBreakItemNum > 0)
        _limitBreakItemUsageIndicator->SetData(usingNum, _neededLimitBreakItemNum, false, _baseLimitBreakItemEffect);
    _confirmButton->SetInteractable(usingNum >= _neededLimitBreakItemNum && _enoughItems);
}

Task<UpgradeCardResponse> LimitBreakPresenter::ConnectAsync(UseItemSelectModel::Items usedStocks) const
{
    return ApiClient::Create<ICardService>().LimitBreakAsync(_card->Id, std::move(usedStocks));
}

Task<> LimitBreakPresenter::OnExecuteAsync(Card cardBefore)
{
    if (co_await OpenPopupAsync<LimitBreakResultPopup>(cardBefore, *_card))
        co_await LoadAsync<CardUpgradePresenter>(_card->Id);
    else
        ExitUpgradeScenes();
}
