#include "features/items/StockListPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "features/items/StockListView.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

class StockListDebugStarter : public DebugStarterBase<StockListPresenter> {};

REGISTER_COMPONENT(StockListPresenter, StandardSceneBase);
REGISTER_COMPONENT(StockListDebugStarter);

static const SceneLink stockListLink("StockList");

namespace {

// Returns the player's items of this category, including those that are used up. Items that have expired, or are no
// longer in the tables, are left out.
std::vector<const StockMaster*> HeldStocksOf(const StockViewCategoryMaster* category)
{
    auto stocks = StockMaster::Where([category](const StockMaster* stock) {
        return stock->ViewCategoryPrimaryKey == category->Id && stock->IsValidTerm()
               && Player::Data->Inventory.Stocks.contains(stock->Id);
    });
    std::ranges::sort(stocks, {}, [](const StockMaster* stock) { return std::pair(stock->Category, stock->Id); });
    return stocks;
}

} // namespace

Task<> StockListPresenter::InitializeAsync()
{
    _titleHeaderModule->UpdateData(CommonTextType::Others, CommonTextType::Items);
    _view->Initialize();

    const auto categories = StockViewCategoryMaster::Where([](const auto* category) { return category->Id > 0; });
    std::vector<std::string> names;
    for (const StockViewCategoryMaster* category : categories)
        names.push_back(category->Name);
    const auto toggles = _tab->Create(names);
    ScrollToggleExtensions::Bind(toggles, _view->ScrollRect()->Content(), _view->ScrollRect());
    ToggleExtensions::OnSelectChanged(toggles).Subscribe(this, [this, categories](int index) {
        _view->SetList(HeldStocksOf(categories[index]), _view->GetContentPosition());
    });
    return {};
}
