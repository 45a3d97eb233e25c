#include "features/shop/DiamondShopPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/DeepLinkManager.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/layout/CloneShown.h"
#include "features/shop/ChargeErrorPopup.h"
#include "features/shop/ConsumableItemListView.h"
#include "features/shop/IAPManager.h"
#include "features/shop/ShopCategoryCarousel.h"
#include "features/shop/ShopFlow.h"
#include "features/shop/StatusHeaderBillingModule.h"
#include "features/shop/SubscriptionBoughtPopup.h"
#include "features/shop/SubscriptionItemView.h"
#include "features/shop/boxes/DailyBoxExpirationSaveData.h"
#include "features/shop/boxes/DailyBoxItemView.h"
#include "framework/analytics/EventTracker.h"
#include "framework/appbase/LongTextPopup.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "shared/consts/Consts.h"

class DiamondShopDebugStarter : public DebugStarterBase<DiamondShopPresenter> {};

REGISTER_COMPONENT(DiamondShopPresenter, FadeModuleBase).Mark(BGMAttribute());
REGISTER_COMPONENT(DiamondShopDebugStarter);

namespace {

Task<> DeliverPendingAsync(std::shared_ptr<ConsumableIAPManager> consumables)
{
    co_await consumables->ConsumePendingProductsAsync();
}

} // namespace

Task<> DiamondShopPresenter::InitializeAsync()
{
    _manager = co_await IAPManager::GetInstanceAsync(/*forceUpdate*/ true);
    _saveData = std::make_shared<DiamondShopSaveData>(DiamondShopSaveData::Load());
    // When the shop fails to open, the former screen stays, and deep links must work there as before.
    OnExit restoreLinks([wereEnabled = DeepLinkManager::Enabled()] { DeepLinkManager::SetEnabled(wereEnabled); });
    DeepLinkManager::SetEnabled(false);

    _titleHeaderModule->UpdateData(CommonTextType::Shop, CommonTextType::DiamondShop);
    for (const SubscriptionIAPManager::Item& item : _manager->Subscription()->Items())
        AddPassTab(item);
    for (const ConsumableIAPManager::Item& item : _manager->Consumable()->Items())
        if (item->Type == PurchaseType::DailyBox)
            AddDailyBoxTab(item);
    AddConsumableTabs();
    ShowTabs();

    OnPress(this, _restoreButton, [this] { return RunShopFlowAsync(RestoreAsync()); });
    LongTextPopup::SetFileTrigger(_settlementActButton->OnClick, CommonTextType::SettlementAct, "settlement_act");
    LongTextPopup::SetFileTrigger(_transactionsActButton->OnClick, CommonTextType::TransactionsAct, "transactions_act");
    _statusHeaderModule->ResetAmountView();
    restoreLinks.Cancel();
}

void DiamondShopPresenter::AddPassTab(const SubscriptionIAPManager::Item& item)
{
    const auto view = CloneShown(_subscriptionViewBase);
    view->SetData(*item);
    SoundExtensions::AddSE(view->OnPurchase()).Add(this, [this, item, view] {
        RunShopFlowAsync(BuyPassAsync(item, view)).Forget();
    });
    _tabs.push_back({item->Name,
                     view->GetNode(),
                     [this, item, view] { RunShopFlowAsync(ShowPassAsync(item, view)).Forget(); },
                     {item->Id}});
}

void DiamondShopPresenter::AddDailyBoxTab(const ConsumableIAPManager::Item& item)
{
    const auto view = CloneShown(_dailyBoxViewBase);
    view->SetData(*item);
    SoundExtensions::AddSE(view->OnPurchase()).Add(this, [this, item, view] {
        RunShopFlowAsync(BuyDailyBoxAsync(item, view)).Forget();
    });
    _tabs.push_back({item->Name, view->GetNode(), [item, view] { view->SetExpireAt(item->ExpireAt); }, {item->Id}});
}

void DiamondShopPresenter::AddConsumableTabs()
{
    OrderedMap<std::string, std::vector<ConsumableIAPManager::Item>> itemsByCategory;
    for (const ConsumableIAPManager::Item& item : _manager->Consumable()->Items())
        if (item->Type == PurchaseType::Consumable)
            itemsByCategory[item->SpecialCategory].push_back(item);

    for (const auto& [category, items] : itemsByCategory) {
        const Ref<ConsumableItemListView> view = category.empty() ? _consumableView : Clone(_specialViewBase);
        // The list measures its node when it is filled, so the node must be active by then.
        view->SetActive(true);
        view->Initialize();
        view->SetList(items);
        SoundExtensions::AddSE(view->OnSelected()).Subscribe(this, [this, view](const auto& item) {
            RunShopFlowAsync(BuyConsumableAsync(item, view)).Forget();
        });
        std::vector<int> ids;
        for (const ConsumableIAPManager::Item& item : items)
            ids.push_back(item->Id);
        _tabs.push_back({category.empty() ? GetText(CommonTextType::Diamond) : category, view->GetNode(),
                         [view] { view->UpdateViews(); }, std::move(ids)});
    }
}

void DiamondShopPresenter::ShowTabs()
{
    std::vector<ShopCategory> categories;
    for (const ShopTab& tab : _tabs)
        categories.push_back(
            {tab.Label, [saveData = _saveData, ids = tab.DetailIds] { return saveData->HasNewProductItem(ids); }});
    _carousel->SetActive(true);
    _carousel->SetData(std::move(categories));
    if (_tabs.empty())
        return;
    _carousel->Jump(static_cast<int>(_tabs.size()) - 1);
    _carousel->OnClickedCell().Subscribe(this, [this](int index) { _tappedTab = index; });
    _carousel->OnSelectedChanged().Subscribe(this, [this](int index) { OnTabChanged(index); });
}

void DiamondShopPresenter::OnTabChanged(int index)
{
    for (std::size_t tab = 0; tab < _tabs.size(); ++tab)
        _tabs[tab].View->SetActive(static_cast<int>(tab) == index);
    // The carousel also selects each tab that it passes on the way to a tapped one. The player has not looked at the
    // tabs on the way, so they do not count as seen.
    if (!_tappedTab || _tappedTab == index) {
        _tappedTab.reset();
        _saveData->MarkAsRead(_tabs.at(index).DetailIds);
        _carousel->Refresh();
    }
    _tabs.at(index).UpdateAction();
}

Task<> DiamondShopPresenter::OpenAsync()
{
    const Task<> fade = FadeModuleBase::OpenAsync();
    return WhenAll(fade, _backgroundModule->ShowAsync(BackgroundModule::Mode::Basic));
}

Task<> DiamondShopPresenter::FinishOpenAsync()
{
    co_await CheckDateOfBirthAsync();
    co_await FadeModuleBase::FinishOpenAsync();
}

// Enables deep links again when the player leaves the shop. If the player leaves for home, the shop still counts as the
// current screen here, and the home screen then disables deep links itself until it has shown its notices. "Home" is
// the current screen only if the shop has failed to open from there. InitializeAsync() has then already restored the
// setting.
void DiamondShopPresenter::OnDestroy()
{
    if (SceneManager::CurrentSceneName() != "Home")
        DeepLinkManager::SetEnabled(true);
}

void DiamondShopPresenter::SelectTab(int purchaseDetailId)
{
    const auto tab = std::ranges::find_if(_tabs, [purchaseDetailId](const ShopTab& each) {
        return std::ranges::count(each.DetailIds, purchaseDetailId) > 0;
    });
    if (tab != _tabs.end())
        _carousel->Jump(static_cast<int>(tab - _tabs.begin()));
}

Task<bool> DiamondShopPresenter::CheckCanChargeAsync(int charge)
{
    if (!co_await CheckDateOfBirthAsync())
        co_return false;
    if (_manager->CanCharge(charge))
        co_return true;
    co_await OpenPopupAsync<ChargeErrorPopup>(_manager);
    co_return false;
}

Task<> DiamondShopPresenter::ShowPassAsync(SubscriptionIAPManager::Item item, Ref<SubscriptionItemView> view)
{
    view->SetExpireAt(co_await _manager->Subscription()->GetExpireAtAsync(item));
    view->ShowCountBonus(*item);
}

Task<> DiamondShopPresenter::BuyPassAsync(SubscriptionIAPManager::Item item, Ref<SubscriptionItemView> view)
{
    if (!co_await CheckCanChargeAsync(item->Price))
        co_return;
    co_await _manager->Subscription()->PurchaseAsync(item);
    EventTracker::SendEvent("REGIST_SUBSCRIPTION");
    co_await ShowPassAsync(item, view);
    co_await OpenPopupAsync<SubscriptionBoughtPopup>(item);
}

Task<> DiamondShopPresenter::BuyDailyBoxAsync(ConsumableIAPManager::Item item, Ref<DailyBoxItemView> view)
{
    if (!co_await CheckCanChargeAsync(item->Price))
        co_return;
    co_await ShowBoughtPopupAsync(_manager->Consumable()->PurchaseAsync(item->ProductId));
    DailyBoxExpirationSaveData::Load().RemoveOld(item->Id);
    view->SetExpireAt(item->ExpireAt);
}

Task<> DiamondShopPresenter::BuyConsumableAsync(ConsumableIAPManager::Item item, Ref<ConsumableItemListView> view)
{
    if (!co_await CheckCanChargeAsync(item->Price))
        co_return;
    co_await ShowBoughtPopupAsync(_manager->Consumable()->PurchaseAsync(item->ProductId));
    view->UpdateViews();
}

Task<> DiamondShopPresenter::RestoreAsync()
{
    // The passes are restored even when an open purchase is refused. The refusal is thrown afterwards.
    const auto consumables = co_await Outcome(ShowBoughtPopupAsync(DeliverPendingAsync(_manager->Consumable())));
    co_await _manager->Subscription()->RestoreAsync();
    consumables.Rethrow();
    co_await Popup().ShowOkPopupAsync(CommonTextType::RestoreCompleted);
    _tabs.at(_carousel->Index()).UpdateAction();
}
