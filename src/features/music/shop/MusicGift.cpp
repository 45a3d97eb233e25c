#include "features/music/shop/MusicGift.h"

#include "engine/base/OnExit.h"
#include "engine/tasks/Waits.h"
#include "features/music/shop/MusicShopGiftConfirmPopup.h"
#include "features/music/shop/MusicShopSendGiftPopup.h"
#include "features/profile/friends/FriendSelectPopup.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/OpenPopup.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IMusicService.h"
#include "shared/helpers/StringExtensions.h"

namespace MusicGift {
namespace {

using namespace Shared::Services;
using enum CommonTextType;

// Shows a notice while the song is being sent. The notice has no buttons, so it is hidden here, even if the call fails.
Task<> SendBehindNoticeAsync(MusicPresentRequest request, Receiver receiver)
{
    constexpr float LeastSecondsOfNotice = 1.5f;
    const auto notice = co_await Orvel::Popup::PopupCreator::CreateAsync<MusicShopSendGiftPopup>();
    const OnExit hide([notice] { notice->HideAsync().Forget(); });
    co_await notice->ShowAsync(Player::Data->Profile, receiver);
    const Task<> seen = Delay(LeastSecondsOfNotice);
    co_await Merged(ApiClient::Create<IMusicService>().PresentMusicAsync(request),
                    [](const OrderedMap<int, int>& stocks) { Player::UpdateStocks(stocks); });
    co_await seen;
}

} // namespace

Task<Receiver> ChooseReceiverAsync(const MusicMaster* music)
{
    const auto buttonOf = [](const Shared::Objects::FriendProfile& other) {
        return FriendSelectButton{GetText(other.MusicOwned ? AlreadyObtained : Confirm), !other.MusicOwned};
    };
    const std::int64_t userId =
        co_await OpenPopupAsync<FriendSelectPopup>(GetText(GiftReceiverSelect), music->Id, buttonOf);
    if (userId == 0)
        co_return nullptr;
    co_return co_await FindReceiverAsync(userId);
}

Task<Receiver> FindReceiverAsync(std::int64_t userId)
{
    co_return (co_await ApiClient::Create<IFriendService>().GetUserDetailProfileAsync(userId)).Profile;
}

Task<> OfferAsync(const MusicMaster* music, Receiver receiver, std::function<void()> onOwned)
{
    const StockMaster* medal = StockMaster::Get(MusicCategoryExtensions::GetPresentStockId(music->Category));
    const std::optional<int> stampId = co_await OpenPopupAsync<MusicShopGiftConfirmPopup>(music, medal, receiver);
    if (!stampId)
        co_return;

    const std::string name = Orvel::Extensions::UnableRichText(receiver->Nickname);
    const std::string hasItAlready = Format(GiftPurchaseCanceledDueToAlreadyOwned, name, music->Name);
    std::vector<Refusal> refusals{{ApiStatusCode::LimitExceed, hasItAlready, SendGiftError},
                                  {ApiStatusCode::PresentAlreadyExists, hasItAlready, SendGiftError}};
    const auto sent = co_await Outcome(SendBehindNoticeAsync({receiver->Id, music->Id, *stampId}, receiver));
    if (sent)
        co_await Popup(SendGiftComplete).ShowOkPopupAsync(Format(GiftSentTo, name));
    else
        co_await ExplainRefusalAsync(sent, refusals);
    const RpcError* refusal = sent.As<RpcError>();
    if (!refusal || std::ranges::any_of(refusals, [refusal](const Refusal& each) { return refusal->Is(each.Code); }))
        onOwned();
}

} // namespace MusicGift
