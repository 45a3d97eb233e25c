#include "features/shop/SubscriptionBoughtPopup.h"

#include "app/links/GoHome.h"
#include "engine/text/Label.h"
#include "framework/popup/elements/ButtonElement.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTexts.h"
#include "ui/effects/TextureExtensions.h"

class HomePresenter;

REGISTER_COMPONENT(SubscriptionBoughtPopup, QZVPopupContentBase);

Task<> SubscriptionBoughtPopup::ShowAsync(SubscriptionIAPManager::Item item)
{
    SetTitle(CommonTextType::PurchaseComplete);
    const std::string icon = Format("ondemand/purchase/purchase_icon_{0:D3}.png", item->Id);
    ShowTexture(icon, _image);
    _text->SetText(Format(CommonTextType::PurchaseCompleted, item->Name));

    const std::optional<Date> expireAt = co_await SubscriptionIAPManager::GetExpireAtAsync(item->Id);
    _expireAtText->SetActive(expireAt.has_value());
    if (expireAt)
        _expireAtText->SetText(DateTexts::ValidUntil(*expireAt));

    if (item->Id == Shared::Consts::PurchaseConsts::R2XPassId)
        (co_await AddCloseButtonAsync(CommonTextType::ToHome, true))->GetButton()->OnClick.Add(Owner::Program(), [] {
            GoHomeAsync().Forget();
        });
    else
        co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
