#include "app/title/DamagedSaveData.h"

#include "app/account/TitleMenuPopup.h"
#include "app/account/TransferPopup.h"
#include "app/login/LoginSaveData.h"
#include "core/Preferences.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/OpenPopup.h"
#include "framework/popup/PopupRoot.h"

Task<> DamagedSaveData::OfferTransferCodeAsync()
{
    if (!Preferences::TakeSetAsideNotice())
        co_return;
    const std::string waysOn = "這台裝置上的存檔已損毀，已另外收了起來。\n"
                               "帳號還在，用引繼碼就能回去。\n"
                               "沒有的話，請看 src/server/README.md。";
    const bool hasCode = co_await Popup(CommonTextType::Error).ShowOkCancelPopupAsync(waysOn, "重新開始", "輸入引繼碼");
    if (!hasCode)
        co_return;
    const auto menu = co_await Orvel::Popup::PopupCreator::CreateAsync<TitleMenuPopup>();
    menu->ShowAsync().Forget();
    // Waits until the menu is open. The menu calls the server first. If the call is refused, the menu is destroyed, and
    // this coroutine is cancelled.
    co_await Until(menu.Get(),
                   [menu] { return menu->GetNode()->FindAbove<PopupRoot>() && !InputBlockController::IsBlocking(); });
    co_await OpenPopupAsync<TransferPopup>(menu);
}

Task<> DamagedSaveData::OfferToSetAsideAsync()
{
    if (!co_await ConfirmLossAsync(CommonTextType::Error, "無法讀取這台裝置上的存檔。\n如果一直發生，請改用新的存檔。",
                                   "關閉", "改用新的存檔"))
        co_return;
    Preferences::SetAside();
    LoginSaveData::Load();
    co_await OfferTransferCodeAsync();
}
