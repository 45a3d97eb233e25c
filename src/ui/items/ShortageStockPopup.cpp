#include "ui/items/ShortageStockPopup.h"

#include "framework/popup/PopupAnswer.h"
#include "framework/scene/SceneFiles.h"
#include "master/items/StockMaster.h"
#include "ui/NumberExtensions.h"

REGISTER_COMPONENT(ShortageStockPopup, QZVPopupContentBase);

Task<bool> ShortageStockPopup::ShowAsync(const StockMaster* stockMaster, int requiredNum, bool isMultiLiveNow)
{
    const bool isDiamond = std::ranges::count(StockMaster::DiamondIds, stockMaster->Id) > 0;
    const bool offersShop = isDiamond && !isMultiLiveNow && Orvel::Scene::TypeInScene("DiamondShop");
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<ShortageStockPopup>();
    co_return co_await HideWhenAnsweredAsync(popup, popup->AskAsync(stockMaster, requiredNum, offersShop));
}

Task<bool> ShortageStockPopup::AskAsync(const StockMaster* stock, int requiredNum, bool offersShop)
{
    using enum CommonTextType;
    SetTitle(NotEnoughItems, stock->Name);
    _message->SetText(
        Format(NotEnoughItemsMessage, stock->Name, offersShop ? "\n" + GetText(GoToDiamondShopConfirm) : ""));
    _requiredName->SetText(Format(PrefixedStockNum, GetText(Required), stock->Name));
    _requiredNum->SetText(NumberExtensions::ToCommaString(requiredNum));
    _ownedName->SetText(Format(PrefixedStockNum, GetText(Owned), stock->Name));
    _ownedNum->SetText(NumberExtensions::ToCommaString(stock->GetStockNumOnConsume()));

    std::vector<Task<>> clicks{(co_await AddCloseButtonAsync(offersShop ? Cancel : Close))->GetButton()->NextClick()};
    if (offersShop)
        clicks.push_back((co_await AddCloseButtonAsync(DiamondShop, true))->GetButton()->NextClick());
    co_await ShowAsync();
    co_return co_await WhenAny(std::move(clicks)) == 1;
}
