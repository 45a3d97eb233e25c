#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Toggle.h"
#include "shared/logic/ExchangeItemModel.h"

class ExchangeItemListView;
class PollingPlaceCandidateListView;
class StockItemOneLineView;
class Tab;

namespace Engine {
class Button;
}

// Shows one exchange shop: its offers, or the candidates if the shop is a vote.
class ExchangeShopTopPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    // `exchangedCounts` is shared with the caller, and is updated after every exchange. When it is null, the counts are
    // requested from the server.
    Task<> InitializeAsync(const ExchangeMaster* master, std::shared_ptr<ExchangeItemModel::Counts> exchangedCounts);

    // Tells the player which card unlocks an offer. From there, the player can look up how to get that card.
    static Task<> ShowConditionPopupAsync(const CardMaster* card);

private:
    using Offers = std::vector<ExchangeItemModel>;

    Task<> ShowDeliveriesAsync();
    void UpdateHoldings();
    void CreateItemsList();
    void SetUpTabs();
    void SetUpItemList();
    void SetUpCandidateList();
    Offers OffersOfSelectedTab() const;
    void Select(const ExchangeItemModel& model);

    Task<> ShowExchangeCountSelectPopupAsync(ExchangeItemModel model);
    Task<> ShowExchangeCountConfirmPopupAsync(const ExchangeItemMaster* master, int exchangeCount);
    Task<> ExchangeAsync(const ExchangeItemMaster* master, int exchangeCount);

    Wired<StockItemOneLineView> _requiredStockView{this, "_requiredStockView"};
    Wired<ExchangeItemListView> _itemListView{this, "_itemListView"};
    Wired<PollingPlaceCandidateListView> _candidateListView{this, "_candidateListView"};
    Wired<Tab> _categoryTab{this, "_categoryTab"};
    Wired<Button> _deliveryScheduleButton{this, "_deliveryScheduleButton"};

    const ExchangeMaster* _master = nullptr;
    std::shared_ptr<ExchangeItemModel::Counts> _exchangedCounts;
    Offers _listModels;
    // The name and the toggle of each tab. The first tab shows all offers. In a shop without tabs, both lists are
    // empty.
    std::vector<std::string> _categories;
    std::vector<Ref<Toggle>> _toggles;
    std::function<void()> _updateList;
};
