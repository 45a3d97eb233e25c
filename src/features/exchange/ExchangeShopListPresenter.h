#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/shop/ShopCategoryCarouselContext.h"

class ExchangeShopButtonView;
class ShopCategoryCarousel;
struct ExchangeShopEntry;

// The exchange shops that are open, by category.
class ExchangeShopListPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<ShopCategoryCarouselContext> context);

private:
    void ShowShops(const std::vector<ExchangeShopEntry>& shops);

    Wired<ShopCategoryCarousel> _carousel{this, "_carousel"};
    Wired<ExchangeShopButtonView> _shopView{this, "_shopView"};
    // For a category that holds a vote.
    Wired<ExchangeShopButtonView> _pollingView{this, "_pollingView"};
};
