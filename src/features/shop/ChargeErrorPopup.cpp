#include "features/shop/ChargeErrorPopup.h"

#include "engine/text/Label.h"
#include "features/shop/IAPManager.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(ChargeErrorPopup, QZVPopupContentBase);

Task<> ChargeErrorPopup::ShowAsync(std::shared_ptr<IAPManager> manager)
{
    SetTitle(CommonTextType::PurchaseError);
    _chargeRemainText->SetText(Format(CommonTextType::PurchaseLimitReached,
                                      manager->ChargeLimit() - manager->ChargeData().value().ChargeThisMonth));
    _chargeLimitText->SetText(manager->ChargeLimitInfo());
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
