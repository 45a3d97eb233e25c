#include "features/profile/friends/FriendIdSearchPopup.h"

#include "framework/appbase/Popup.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "ui/input/InputField.h"

REGISTER_COMPONENT(FriendIdSearchPopup, QZVPopupContentBase);

namespace {

Task<> FindPlayerAsync(std::string playerId, FriendIdSearchPopup::Found onFound)
{
    const auto service = ApiClient::Create<Shared::Services::IFriendService>();
    const std::int64_t userId = co_await service.GetUserIdFromPlayerIdAsync(playerId);
    co_await onFound(userId);
}

Task<> SearchPlayerAsync(std::string playerId, FriendIdSearchPopup::Found onFound)
{
    if (playerId.empty())
        co_return;
    if (playerId == Player::Data->Profile->PlayerId) {
        co_await Popup(CommonTextType::Error).ShowOkPopupAsync(CommonTextType::IsOwnPlayerId, CommonTextType::Close);
        co_return;
    }

    co_await UnlessRefused(FindPlayerAsync(playerId, onFound));
}

} // namespace

Task<> FriendIdSearchPopup::ShowAsync(Found onSearchTask)
{
    SetTitle(CommonTextType::IdSearch);
    co_await AddCancelButtonAsync();
    const auto search = co_await AddCloseButtonAsync(CommonTextType::Search, true);
    search->GetButton()->OnClick.Add(this,
                                     [this, onSearchTask] { SearchPlayerAsync(_id->Text(), onSearchTask).Forget(); });
    co_await ShowAsync();
}
