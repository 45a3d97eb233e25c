#include "ui/items/ShortageStockPopup.h"

#include "framework/scene/SceneFiles.h"
#include "master/items/StockMaster.h"
#include "ui/ColorPreset.h"
#include "ui/items/StockNumElement.h"

REGISTER_COMPONENT(ShortageStockPopup, QZVPopupContentBase);

Task<bool> ShortageStockPopup::ShowAsync(const StockMaster* stockMaster, int requiredNum, bool isMultiLiveNow)
{
    const bool isDiamond = StockMaster::IsDiamond(stockMaster->Id);
    const bool offersShop = isDiamond && !isMultiLiveNow && Orvel::Scene::TypeInScene("DiamondShop");
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<ShortageStockPopup>();
    co_return co_await popup->_answer.WhenClosedAsync(popup->OpenAsync(stockMaster, requiredNum, offersShop));
}

Task<> ShortageStockPopup::OpenAsync(const StockMaster* stock, int requiredNum, bool offersShop)
{
    using enum CommonTextType;
    SetTitle(NotEnoughItems, stock->Name);
    _message->SetText(
        Format(NotEnoughItemsMessage, stock->Name, offersShop ? "\n" + GetText(GoToDiamondShopConfirm) : ""));
    _required->Render(stock, GetText(Required), requiredNum);
    _owned->Render(stock, GetText(Owned), stock->GetStockNumOnConsume())->SetNumTextColor(ColorPreset::Shortage);

    co_await AddCloseButtonAsync(offersShop ? Cancel : Close);
    if (offersShop)
        co_await AddButtonAsync(DiamondShop, [this] { _answer.Give(true); });
    co_await ShowAsync();
}
