#include "live/result/multi/LiveResultMultiViewCell.h"

#include "core/Numbers.h"
#include "features/music/widgets/ClearRankIcon.h"
#include "features/profile/friends/FriendButtonExecutor.h"
#include "framework/ui/OnPress.h"

using namespace Shared::Objects;

REGISTER_COMPONENT(LiveResultMultiViewCell);

void LiveResultMultiViewCell::SetData(const RoomUser& user, int score, ClearRank clearRank, Color color,
                                      Shared::Services::LiveFriendStatus friendStatus)
{
    _nameBar->SetColor(color);
    _name->SetColor(color);
    _name->SetText(user.Name);
    _score->SetNumber(score);
    _clearRankIcon->SetData(clearRank);
    _friendStatus = friendStatus;
    ShowFriendStatus();
    OnPress(this, _friendRequestButton, [this, id = user.Id, name = user.Name] { return RequestAsync(id, name); });
}

void LiveResultMultiViewCell::RenderRank(int place)
{
    _rankText->SetNumber(place + 1);
    _rankIcon->SetColor(_rankColors->at(place));
    _rankIcon->SetActive(true);
}

void LiveResultMultiViewCell::ShowFriendStatus()
{
    const FriendStatus status = _friendStatus.Status;
    _friendRequestButton->SetActive(_friendStatus.Available);
    _friendRequestButton->SetInteractable(status == FriendStatus::None || status == FriendStatus::Pending);
    _friendStatusIcon->SetPicture(At(*_friendStatusSprites, std::to_underlying(status)));
}

Task<> LiveResultMultiViewCell::RequestAsync(std::int64_t userId, std::string name)
{
    using namespace FriendButtonExecutor;
    _friendStatus.Status = co_await ExecuteButtonAsync(userId, name, ButtonType::Request, _friendStatus.Status);
    _friendStatus.Available = _friendStatus.Status != FriendStatus::None;
    ShowFriendStatus();
}
