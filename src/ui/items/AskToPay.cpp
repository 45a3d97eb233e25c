#include "ui/items/AskToPay.h"

#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "master/items/StockMaster.h"
#include "ui/items/ShortageStockPopup.h"

Task<ConsumeStockPopup::Result> AskToPayAsync(ConsumeStockPopupModel question, PaymentOptions options)
{
    if (question.StockMaster->GetStockNumOnConsume() >= question.ConsumeNum)
        co_return co_await OpenPopupAsync<ConsumeStockPopup>(question, options.Decline, options.Agree.text);

    const bool wantsShop =
        co_await ShortageStockPopup::ShowAsync(question.StockMaster, question.ConsumeNum, options.IsMultiLiveNow);
    if (wantsShop && (!options.MayLeave || co_await options.MayLeave()))
        SceneManager::LoadSceneAsync("DiamondShop").Forget();
    co_return {};
}
