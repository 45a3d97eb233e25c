#include "features/music/shop/MusicPurchase.h"

#include "app/links/GoHome.h"
#include "features/music/shop/MusicShopBoughtPopup.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/scene/SceneManager.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/Player.h"
#include "shared/api/IMusicService.h"
#include "shared/helpers/Collections.h"
#include "ui/items/AskToPay.h"

namespace MusicPurchase {
namespace {

using namespace Shared::Services;
using enum CommonTextType;

Task<bool> ConfirmAsync(const MusicMaster* music, const StockMaster* medal)
{
    std::vector<std::string> attentions;
    const int giftMedalId = MusicCategoryExtensions::GetPresentStockId(music->Category);
    if (giftMedalId != 0 && medal->Id != giftMedalId)
        attentions.push_back(Format(ConsumeSpecifiedItemsFirst, medal->Name));
    if (Player::IsOwnedMusic(music))
        attentions.push_back(GetText(MusicPurchaseWithLivePassAttention));

    const ConsumeStockPopupModel question(Format(ConsumItemsToPurchaseMusicConfirm, medal->Name, music->Name), medal,
                                          medal->ConsumeAmount, PurchaseConfirm,
                                          Orvel::Extensions::Join(attentions, "\n"));
    co_return (co_await AskToPayAsync(question, {.Decline = No, .Agree = Yes})).ok;
}

// Returns false if a friend has already sent this song as a gift, and the player only has to collect it.
Task<bool> BuyAsync(const MusicMaster* music)
{
    try {
        co_await Merged(ApiClient::Create<IMusicService>().PurchaseMusicAsync(music->Id));
        co_return true;
    } catch (const RpcError& error) {
        if (!error.Is(ApiStatusCode::PresentAlreadyExists))
            throw;
    }
    co_return false;
}

} // namespace

const StockMaster* MedalFor(const MusicMaster* music)
{
    const int ownId = MusicCategoryExtensions::GetPurchaseStockId(music->Category);
    const int giftId = MusicCategoryExtensions::GetPresentStockId(music->Category);
    return StockMaster::Get(giftId != 0 && Player::GetStockNum(ownId) < 1 ? giftId : ownId);
}

Task<bool> OfferAsync(const MusicMaster* music, const StockMaster* medal, std::function<void()> onBuy)
{
    if (!co_await ConfirmAsync(music, medal))
        co_return false;
    if (co_await BuyAsync(music)) {
        OpenPopupAsync<MusicShopBoughtPopup>(music).Forget();
        onBuy();
        co_return true;
    }

    const std::string message = Format(MusicPurchaseCanceledDueToBeingPresented, music->Name);
    const bool fetchesIt = co_await Popup(PurchaseError).ShowOkCancelPopupAsync(message, Close, Receive);
    if (fetchesIt)
        GoHomeAsync().Forget();
    co_return fetchesIt;
}

} // namespace MusicPurchase
