#pragma once

#include "features/shop/ConsumableIAPManager.h"
#include "features/shop/DiamondShopSaveData.h"
#include "features/shop/SubscriptionIAPManager.h"
#include "framework/appbase/BackgroundModule.h"

class BackButtonModule;
class ConsumableItemListView;
class DailyBoxItemView;
class IAPManager;
class MenuButtonModule;
class ShopCategoryCarousel;
class StatusHeaderBillingModule;
class SubscriptionItemView;
class TitleHeaderModule;

namespace Engine {
class Button;
}

// The shop for real money. Each pass and each daily box has a tab of its own, and the other products have one tab for
// each category.
class DiamondShopPresenter : public FadeModuleBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

    // Goes to the tab that sells this product. Does nothing when there is no such tab.
    void SelectTab(int purchaseDetailId);

protected:
    void OnDestroy() override;

private:
    struct ShopTab {
        std::string Label;
        Ref<Node> View;
        std::function<void()> UpdateAction;
        std::vector<int> DetailIds;
    };

    void AddPassTab(const SubscriptionIAPManager::Item& item);
    void AddDailyBoxTab(const ConsumableIAPManager::Item& item);
    void AddConsumableTabs();
    void ShowTabs();
    void OnTabChanged(int index);

    Task<bool> CheckCanChargeAsync(int charge);
    // Always true, because this shop does not ask players for their date of birth.
    Task<bool> CheckDateOfBirthAsync() { return DoneTask(true); }

    Task<> ShowPassAsync(SubscriptionIAPManager::Item item, Ref<SubscriptionItemView> view);
    Task<> BuyPassAsync(SubscriptionIAPManager::Item item, Ref<SubscriptionItemView> view);
    Task<> BuyDailyBoxAsync(ConsumableIAPManager::Item item, Ref<DailyBoxItemView> view);
    Task<> BuyConsumableAsync(ConsumableIAPManager::Item item, Ref<ConsumableItemListView> view);
    Task<> RestoreAsync();

    ModuleField<BackgroundModule> _backgroundModule{this, "_backgroundModule"};
    ModuleField<BackButtonModule> _backButtonModule{this, "_backButtonModule"};
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    ModuleField<StatusHeaderBillingModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MenuButtonModule> _menuButtonModule{this, "_menuButtonModule"};
    Wired<ShopCategoryCarousel> _carousel{this, "_carousel"};
    // The first three views are templates, which are cloned for each tab of their kind.
    Wired<SubscriptionItemView> _subscriptionViewBase{this, "_subscriptionViewBase"};
    Wired<DailyBoxItemView> _dailyBoxViewBase{this, "_dailyBoxViewBase"};
    Wired<ConsumableItemListView> _specialViewBase{this, "_specialViewBase"};
    Wired<ConsumableItemListView> _consumableView{this, "_consumableView"};
    Wired<Button> _restoreButton{this, "_restoreButton"};
    Wired<Button> _settlementActButton{this, "_settlementActButton"};
    Wired<Button> _transactionsActButton{this, "_transactionsActButton"};

    std::shared_ptr<IAPManager> _manager;
    std::vector<ShopTab> _tabs;
    std::optional<int> _tappedTab; // the tab that was tapped, while the carousel is still scrolling to it
    std::shared_ptr<DiamondShopSaveData> _saveData;
};
