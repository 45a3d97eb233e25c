#include "features/exchange/ExchangeShopTopPresenter.h"

#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "core/Random.h"
#include "engine/canvas/Rect.h"
#include "features/cards/album/CharacterAlbumAcquisitionPopup.h"
#include "features/exchange/ExchangeCountConfirmPopup.h"
#include "features/exchange/ExchangeCountSelectPopup.h"
#include "features/exchange/ExchangeItemListView.h"
#include "features/exchange/ExchangeResult.h"
#include "features/exchange/ExchangeShopListSaveData.h"
#include "features/exchange/PollingPlaceCandidateListView.h"
#include "features/presents/PresentListPopUp.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/cards/CardMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IExchangeService.h"
#include "ui/items/StockItemOneLineView.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

class ExchangeShopTopDebugStarter : public DebugStarterBase<ExchangeShopTopPresenter> {
    Task<> InitializeAsync(Ref<ExchangeShopTopPresenter> screen) override
    {
        return screen->InitializeAsync(ExchangeShopListSaveData::ListedShops().at(0), nullptr);
    }
};

REGISTER_COMPONENT(ExchangeShopTopPresenter, StandardSceneBase);
REGISTER_COMPONENT(ExchangeShopTopDebugStarter);

namespace {

// The link scene:ExchangeShopTop,SHOP opens this screen. SHOP is the shop's id.
const SceneLink shopTopLink("ExchangeShopTop", [](const LinkItems& items) {
    return SceneLink::With<ExchangeShopTopPresenter>(
        [shop = ExchangeMaster::Get(items.RequiredNumber(1))](auto screen) {
            return screen->InitializeAsync(shop, nullptr);
        });
});

} // namespace

Task<> ExchangeShopTopPresenter::InitializeAsync(const ExchangeMaster* master,
                                                 std::shared_ptr<ExchangeItemModel::Counts> exchangedCounts)
{
    _master = master;
    _exchangedCounts = std::move(exchangedCounts);
    if (!_exchangedCounts) {
        _exchangedCounts = std::make_shared<ExchangeItemModel::Counts>(
            co_await ApiClient::Create<Shared::Services::IExchangeService>().GetLimitExchangeCountAsync());
    }

    _titleHeaderModule->UpdateData(CommonTextType::ExchangeShop, master->Name);
    _requiredStockView->Render(master->GetRequiredStocks(), true);
    _deliveryScheduleButton->SetActive(master->DeliveryEffectId > 0);
    OnPress(this, _deliveryScheduleButton, [this] { return ShowDeliveriesAsync(); });

    CreateItemsList();
    SetUpTabs();
    _candidateListView->SetActive(master->IsPollingPlace);
    _itemListView->SetActive(!master->IsPollingPlace);
    if (master->IsPollingPlace)
        SetUpCandidateList();
    else
        SetUpItemList();

    if (master->IsTabVisible)
        ToggleExtensions::OnSelectChanged(_toggles).Subscribe(this, [this](int) { _updateList(); });
    else
        _updateList();
}

Task<> ExchangeShopTopPresenter::ShowDeliveriesAsync()
{
    const auto box = co_await Orvel::Popup::PopupCreator::CreateAsync<PresentListPopUp>();
    box->FirstTab = PresentListViewModel::Type::Deliveries;
    // In this popup, the player may have claimed items that the shop accepts as payment.
    box->OnHide.Add(this, [this] { UpdateHoldings(); });
    co_await box->ShowAsync();
}

void ExchangeShopTopPresenter::UpdateHoldings()
{
    _statusHeaderModule->UpdateCoinText();
    _statusHeaderModule->UpdateDiamondText();
    _requiredStockView->Render(_master->GetRequiredStocks(), true);
    CreateItemsList();
    _updateList();
}

void ExchangeShopTopPresenter::CreateItemsList()
{
    _listModels = ExchangeItemModel::OffersOf(_master, *_exchangedCounts);
    std::ranges::stable_partition(
        _listModels, [](const ExchangeItemModel& model) { return !model.IsSoldOut() && !model.GetConditionCard(); });
    if (_master->IsSecret) {
        std::erase_if(_listModels, std::mem_fn(&ExchangeItemModel::IsSoldOut));
        Random::Shared().Shuffle(_listModels);
    }
}

void ExchangeShopTopPresenter::SetUpTabs()
{
    _categoryTab->SetActive(_master->IsTabVisible);
    if (!_master->IsTabVisible)
        return;
    _categories = {GetText(CommonTextType::All)};
    for (const ExchangeItemModel& model : _listModels) {
        if (std::ranges::count(_categories, model.Category) == 0)
            _categories.push_back(model.Category);
    }
    _toggles = _categoryTab->Create(_categories);
}

void ExchangeShopTopPresenter::SetUpItemList()
{
    _itemListView->Initialize();
    SoundExtensions::AddSE(_itemListView->OnSelected())
        .Subscribe(this, std::bind_front(&ExchangeShopTopPresenter::Select, this));
    if (_toggles.empty()) {
        _updateList = [this] { _itemListView->SetList(_listModels, _itemListView->GetContentPosition()); };
        return;
    }
    _updateList = [this, refill = ScrollToggleExtensions::Bind(_toggles, Ref<ExchangeItemListView>(_itemListView))] {
        refill(OffersOfSelectedTab(), ToggleExtensions::GetOnIndex(_toggles));
    };
}

void ExchangeShopTopPresenter::SetUpCandidateList()
{
    SoundExtensions::AddSE(_candidateListView->OnSelected())
        .Subscribe(this, std::bind_front(&ExchangeShopTopPresenter::Select, this));
    if (!_toggles.empty())
        ScrollToggleExtensions::Bind(_toggles, _candidateListView->ScrollRect()->Content(),
                                     _candidateListView->ScrollRect());
    _updateList = [this] { _candidateListView->SetListAsync(OffersOfSelectedTab()).Forget(); };
}

ExchangeShopTopPresenter::Offers ExchangeShopTopPresenter::OffersOfSelectedTab() const
{
    Offers offers = _listModels;
    if (const int tab = ToggleExtensions::GetOnIndex(_toggles); tab > 0)
        std::erase_if(offers, [&](const ExchangeItemModel& model) { return model.Category != _categories.at(tab); });
    return offers;
}

void ExchangeShopTopPresenter::Select(const ExchangeItemModel& model)
{
    const CardMaster* card = model.GetConditionCard();
    (card ? ShowConditionPopupAsync(card) : ShowExchangeCountSelectPopupAsync(model)).Forget();
}

Task<> ExchangeShopTopPresenter::ShowConditionPopupAsync(const CardMaster* card)
{
    const std::string message = Format(CommonTextType::ConditionCardGet, card->GetCardAndCharacterName());
    if (co_await Popup(CommonTextType::UnlockCondition)
            .ShowOkCancelPopupAsync(message, CommonTextType::Close, CommonTextType::HowToGet))
        co_await OpenPopupAsync<CharacterAlbumAcquisitionPopup>(card);
}

Task<> ExchangeShopTopPresenter::ShowExchangeCountSelectPopupAsync(ExchangeItemModel model)
{
    const int count = co_await OpenPopupAsync<ExchangeCountSelectPopup>(model.Master, model.MaxExchangeableCount());
    if (count > 0)
        co_await ShowExchangeCountConfirmPopupAsync(model.Master, count);
}

Task<> ExchangeShopTopPresenter::ShowExchangeCountConfirmPopupAsync(const ExchangeItemMaster* master, int exchangeCount)
{
    if (co_await OpenPopupAsync<ExchangeCountConfirmPopup>(master, exchangeCount))
        co_await ExchangeAsync(master, exchangeCount);
}

Task<> ExchangeShopTopPresenter::ExchangeAsync(const ExchangeItemMaster* master, int exchangeCount)
{
    co_await ExchangeAndShowResultAsync(master, exchangeCount, _exchangedCounts);
    UpdateHoldings();
}
