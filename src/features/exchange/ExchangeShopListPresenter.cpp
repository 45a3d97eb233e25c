#include "features/exchange/ExchangeShopListPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "features/exchange/ExchangeShopButtonView.h"
#include "features/exchange/ExchangeShopListSaveData.h"
#include "features/exchange/ExchangeShopTopPresenter.h"
#include "features/shop/ShopCategoryCarousel.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/system/GameDay.h"
#include "net/ApiClient.h"
#include "shared/api/IExchangeService.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/DateTimeHelper.h"

class ExchangeShopListDebugStarter : public DebugStarterBase<ExchangeShopListPresenter> {
    Task<> InitializeAsync(Ref<ExchangeShopListPresenter> screen) override { return screen->InitializeAsync(_context); }

    std::shared_ptr<ShopCategoryCarouselContext> _context = std::make_shared<ShopCategoryCarouselContext>();
};

REGISTER_COMPONENT(ExchangeShopListPresenter, StandardSceneBase);
REGISTER_COMPONENT(ExchangeShopListDebugStarter);

namespace {

// The link scene:ExchangeShopList[,CATEGORY] opens this screen. CATEGORY is the category's name.
const SceneLink shopListLink("ExchangeShopList", [](const LinkItems& items) {
    const auto context = std::make_shared<ShopCategoryCarouselContext>(items.Text(1));
    return SceneLink::With<ExchangeShopListPresenter>(
        [context](auto screen) { return screen->InitializeAsync(context); });
});

bool IsAnyVoteShown()
{
    return ExchangeItemMaster::FirstOrDefault(
               [](const ExchangeItemMaster* item) { return item->IsValidTerm() && item->Exchange()->ShowPollingGauge; })
           != nullptr;
}

ExchangeShopEntry EntryOf(const ExchangeMaster* shop, const ExchangeItemModel::Counts& votes)
{
    ExchangeShopEntry entry{shop};
    if (shop->IsPollingPlace) {
        auto candidates = shop->GetItems();
        std::ranges::sort(candidates, {}, &ExchangeItemMaster::Id);
        for (const ExchangeItemMaster* candidate : candidates)
            entry.Counts.push_back(Orvel::Extensions::GetOrDefault(votes, candidate->Id));
    }
    return entry;
}

} // namespace

Task<> ExchangeShopListPresenter::InitializeAsync(std::shared_ptr<ShopCategoryCarouselContext> context)
{
    _titleHeaderModule->UpdateData(CommonTextType::ExchangeShop, CommonTextType::ExchangeShopSelect);
    const auto service = ApiClient::Create<Shared::Services::IExchangeService>();
    const auto counts = std::make_shared<ExchangeItemModel::Counts>(co_await service.GetLimitExchangeCountAsync());
    ExchangeItemModel::Counts votes;
    if (IsAnyVoteShown())
        votes = co_await service.GetPollingNumberAsync();

    _shopView->Initialize();
    _pollingView->Initialize();
    SoundExtensions::AddSE(_shopView->OnSelected().Merge(_pollingView->OnSelected()))
        .Subscribe(this, [counts, day = StartOfGameDay(DateTimeHelper::Now())](const ExchangeShopEntry& entry) {
            const auto initializer = [shop = entry.Master, counts, day](auto screen) {
                const bool isSameDay = StartOfGameDay(DateTimeHelper::Now()) == day;
                return screen->InitializeAsync(shop, isSameDay ? counts : nullptr);
            };
            SceneManager::LoadSceneAsync<ExchangeShopTopPresenter>(initializer).Forget();
        });

    std::vector<ShopCategoryCarousel::Goods<ExchangeShopEntry>> shops;
    for (const ExchangeMaster* shop : ExchangeShopListSaveData::ListedShops())
        shops.push_back({shop->Id, shop->CategoryName, EntryOf(shop, votes)});
    const auto seen = std::make_shared<ExchangeShopListSaveData>(ExchangeShopListSaveData::Load());
    _carousel->SetDataAndOnDataSelected(shops, seen, context)
        .Subscribe(this, [this](const std::vector<ExchangeShopEntry>& selected) { ShowShops(selected); });
}

void ExchangeShopListPresenter::ShowShops(const std::vector<ExchangeShopEntry>& shops)
{
    const bool hasVote =
        std::ranges::any_of(shops, [](const ExchangeShopEntry& entry) { return entry.Master->IsPollingPlace; });
    _pollingView->SetActive(hasVote);
    _shopView->SetActive(!hasVote);
    (hasVote ? _pollingView : _shopView)->SetList(shops);
}
