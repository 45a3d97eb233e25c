#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/shop/ShopCategoryCarouselContext.h"

class ExchangeShopButtonView;
class ShopCategoryCarousel;
struct ExchangeShopEntry;

// Lists the exchange shops that are open now, by category.
class ExchangeShopListPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<ShopCategoryCarouselContext> context);

private:
    void ShowShops(const std::vector<ExchangeShopEntry>& shops);

    Wired<ShopCategoryCarousel> _carousel{this, "_carousel"};
    Wired<ExchangeShopButtonView> _shopView{this, "_shopView"};
    // Used instead of `_shopView` when the selected category contains a vote.
    Wired<ExchangeShopButtonView> _pollingView{this, "_pollingView"};
};
