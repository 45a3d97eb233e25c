#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/shop/ShopCategoryCarouselContext.h"

class ShopCategoryCarousel;
class TowerSelectListView;
struct TowerMaster;

// The screen that lists the towers that are open now, on one tab for each category.
class TowerSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<ShopCategoryCarouselContext> context);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    Wired<ShopCategoryCarousel> _carousel{this, "_carousel"};
    Wired<TowerSelectListView> _listView{this, "_listView"};
};
