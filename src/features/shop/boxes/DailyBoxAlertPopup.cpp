#include "features/shop/boxes/DailyBoxAlertPopup.h"

#include "assets/caches/TextureCache.h"
#include "engine/text/Label.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/PurchaseRecords.h"
#include "ui/effects/TextureExtensions.h"

using Shared::Services::HomeDailyBoxData;

REGISTER_COMPONENT(DailyBoxAlertPopup, QZVPopupContentBase);

Task<bool> DailyBoxAlertPopup::ShowAsync(int purchaseItemId, HomeDailyBoxData box)
{
    return _answer.AfterAsync(OpenAsync(purchaseItemId, std::move(box)));
}

Task<> DailyBoxAlertPopup::OpenAsync(int purchaseItemId, HomeDailyBoxData box)
{
    SetTitle(CommonTextType::Confirm);
    const Shared::Services::PurchaseItemBase item{.Id = purchaseItemId};
    TextureExtensions::BindAsync(TextureCache::Instance().GetOrLoadAsync(item.ImagePath()), _image).Forget();
    _descriptionText->SetText(
        box.ExpireAt <= DateTimeHelper::Now()
            ? Format(CommonTextType::Expired, box.Name)
            : Format(CommonTextType::SoonExpired, DateTimeHelper::GetRemainString(box.ExpireAt), box.Name));

    co_await AddCloseButtonAsync("關閉");
    co_await AddButtonAsync(CommonTextType::Check, [this] { _answer.Give(true); });
    co_await ShowAsync();
}
