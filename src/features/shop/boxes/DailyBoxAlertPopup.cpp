#include "features/shop/boxes/DailyBoxAlertPopup.h"

#include "app/home/HomeNews.h"
#include "engine/text/Label.h"
#include "features/shop/DiamondShopPresenter.h"
#include "features/shop/boxes/DailyBoxExpirationSaveData.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/HomeRecords.h"
#include "shared/services/PurchaseRecords.h"
#include "ui/effects/TextureExtensions.h"

using Shared::Services::HomeDailyBoxData;

REGISTER_COMPONENT(DailyBoxAlertPopup, QZVPopupContentBase);

namespace {

Task<> AlertAsync(int productId, HomeDailyBoxData box)
{
    auto saveData = DailyBoxExpirationSaveData::Load();
    const auto daysLeft = saveData.DueAlert(productId, box.ExpireAt);
    if (!daysLeft)
        co_return;
    const bool goesToShop = co_await OpenPopupAsync<DailyBoxAlertPopup>(productId, box);
    saveData.MarkAsRead(productId, *daysLeft);
    if (!goesToShop)
        co_return;
    SceneManager::LoadSceneAsync<DiamondShopPresenter>([productId](auto shop) {
        shop->SelectTab(productId);
        return Task<>();
    }).Forget();
    co_await CancelHere();
}

const HomeNews endingBoxes(HomeOrder::DailyBoxes, [](const auto& news, HomeNews::Notices& notices) {
    for (const auto& [productId, box] : news.DailyBoxes)
        notices.push_back([=] { return AlertAsync(productId, box); });
});

} // namespace

Task<bool> DailyBoxAlertPopup::ShowAsync(int purchaseItemId, HomeDailyBoxData box)
{
    return _answer.WhenClosedAsync(OpenAsync(purchaseItemId, std::move(box)));
}

Task<> DailyBoxAlertPopup::OpenAsync(int purchaseItemId, HomeDailyBoxData box)
{
    SetTitle(CommonTextType::Confirm);
    const Shared::Services::PurchaseItemBase item{.Id = purchaseItemId};
    ShowTexture(item.ImagePath(), _image);
    _descriptionText->SetText(
        box.ExpireAt <= DateTimeHelper::Now()
            ? Format(CommonTextType::Expired, box.Name)
            : Format(CommonTextType::SoonExpired, DateTimeHelper::GetRemainString(box.ExpireAt), box.Name));

    co_await AddCloseButtonAsync();
    co_await AddButtonAsync(CommonTextType::Check, [this] { _answer.Give(true); });
    co_await ShowAsync();
}
