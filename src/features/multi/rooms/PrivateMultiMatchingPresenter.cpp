#include "features/multi/rooms/PrivateMultiMatchingPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/share/SocialConnectorHelper.h"
#include "assets/caches/TextureCache.h"
#include "core/Places.h"
#include "engine/services/Clipboard.h"
#include "engine/text/Label.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/ui/OnPress.h"
#include "master/live/MultiRoomMaster.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"
#include "ui/effects/TextureExtensions.h"

using Shared::Services::ApiStatusCode;

REGISTER_COMPONENT(PrivateMultiMatchingPresenter, MultiMatchingPresenter);

Task<> PrivateMultiMatchingPresenter::InitializeAsync(Shared::Services::PrivateRoomRequest request)
{
    return InvokeInitializeAsync([this, request] { return _holder->CreatePrivateRoomAsync(request); });
}

Task<> PrivateMultiMatchingPresenter::InitializeAsync(std::string key)
{
    return InvokeInitializeAsync([this, key] { return _holder->ConnectAsync(key); });
}

// Enters the room by `connectRoom`. After a live, _holder still knows the room, so the player rejoins it instead.
Task<> PrivateMultiMatchingPresenter::EnterAsync(std::function<Task<>()> connectRoom)
{
    const auto& room = _holder->PrivateRoomInfo();
    const bool comesBack = room && !room->Key.empty();
    const auto entered = co_await Outcome(comesBack ? _holder->ReJoinPrivateRoomAsync() : connectRoom());
    if (entered)
        co_return;
    const int longest = CommonValueTypeExtensions::GetValue(CommonValueType::PrivateRoomCommentMaxLength);
    const PopupText error = CommonTextType::Error;
    co_await ExplainRefusalAsync(entered,
                                 {{ApiStatusCode::StringLengthNotCorrect,
                                   CommonTextTypeExtensions::Format(CommonTextType::CommentLengthLimit, longest)},
                                  {ApiStatusCode::StringNGWordIncluded, {}, error},
                                  {ApiStatusCode::PrivateRoomCannotJoin, {}, error},
                                  {ApiStatusCode::PrivateRoomPasswordIncorrect, {}, error},
                                  {ApiStatusCode::PrivateRoomCannotOpen, {}, error},
                                  {ApiStatusCode::LimitExceed, "號碼錯太多次了，\n請過一會再試。", error},
                                  {ApiStatusCode::TermsNotValid, CommonTextType::EventEnded}});
    // A popup has already told the player why they cannot enter. If the player came from the choice of rooms, this task
    // is cancelled, and the player stays there. After a live, that would leave the player stuck on the results. So the
    // error is thrown instead, and the caller opens another screen.
    if (!comesBack)
        co_await CancelHere();
    entered.Rethrow();
}

Task<> PrivateMultiMatchingPresenter::InvokeInitializeAsync(std::function<Task<>()> connectRoom)
{
    co_await EnterAsync(std::move(connectRoom));
    const Shared::Services::PrivateRoomInfo& room = _holder->PrivateRoomInfo().value();
    _titleHeaderModule->UpdateData(CommonTextType::PrivateLive, _holder->Master()->Name);
    _commentText->SetText(room.Comment);

    const std::string& invite = GetText(CommonTextType::InviteBotButton);
    _inviteBotButtonText->SetText(invite);
    _inviteBotButton->SetActive(!invite.empty());

    _holder->OnUserChanged().Subscribe(this, [this] { UpdateView(); });
    _holder->Receiver().OnPrivateRoomOpened.Subscribe(this, [this] { UpdateView(); });
    ConnectButtons();
    UpdateRoomKey();
    InvokeInitialize();
}

void PrivateMultiMatchingPresenter::ConnectButtons()
{
    OnPress(this, _shareButton, [this] { return ShareAsync(); });
    OnPress(this, _copyRoomKeyButton, [this] {
        Clipboard::Get().SetText(_holder->PrivateRoomInfo()->Key);
        return Popup().ShowOkPopupAsync(CommonTextType::Copied);
    });
    _showRoomKeyButton->OnClick.Add(this, [this] {
        _isShowRoomKey = !_isShowRoomKey;
        UpdateRoomKey();
    });
    OnPress(this, _roomOpenButton,
            [this] { return UnlessTooLateAsync(_holder->Client()->OpenPrivateRoomToPublicAsync()); });
    OnPress(this, _inviteBotButton,
            [this] { return UnlessTooLateAsync(_holder->Client()->SendStartMultiPlayAsync()); });
}

void PrivateMultiMatchingPresenter::UpdateView()
{
    const Shared::Services::PrivateRoomInfo& room = _holder->PrivateRoomInfo().value();
    const auto& users = _holder->Users();
    const bool isOwner = _holder->IsRoomOwner();
    const bool canAct = !room.IsOpened && isOwner && std::ranges::none_of(users, &Shared::Objects::RoomUser::IsPlaying);
    _shareButton->SetInteractable(isOwner);
    _inviteBotButton->SetInteractable(canAct && users.size() > 1);
    _roomOpenButton->SetInteractable(canAct && !room.IsFairUse);
    _roomTypeText->SetText(GetText(room.IsOpened ? CommonTextType::OpenedPrivateRoom : CommonTextType::Private));
    _hintText->SetText(HintText());
}

std::string PrivateMultiMatchingPresenter::HintText() const
{
    const auto& users = _holder->Users();
    if (std::ranges::any_of(users, &Shared::Objects::RoomUser::IsPlaying))
        return "等大家看完結果回來。";
    if (_holder->PrivateRoomInfo()->IsOpened)
        return "人到齊就會開始，等不到人的時候由里民補上。";
    if (!_holder->IsRoomOwner())
        return fmt::format("等房主 {} 開始。", _holder->Owner() ? _holder->Owner()->Name : "");
    if (users.size() == 1)
        return "朋友進來之後，就能開始。";
    // A private room does not begin by itself, not even when it is full.
    const std::string& begin = GetText(CommonTextType::InviteBotButton);
    return IsFull() ? fmt::format("人到齊了，按「{}」就開始。", begin)
                    : fmt::format("按「{}」就開始，還空著的位子由NPC補上。", begin);
}

void PrivateMultiMatchingPresenter::UpdateRoomKey()
{
    _roomKeyText->SetText(_isShowRoomKey ? _holder->PrivateRoomInfo()->Key
                                         : GetText(CommonTextType::RoomKeyDefaultText));
    _showRoomKeyButtonText->SetText(
        GetText(_isShowRoomKey ? CommonTextType::HideRoomKey : CommonTextType::ShowRoomKey));
}

// Shares the room's banner with the invitation. Downloaded files are encrypted, so the banner is saved as a new
// picture. If there is no banner, a picture of the screen is shared.
Task<> PrivateMultiMatchingPresenter::ShareAsync() const
{
    const auto room = _holder->PrivateRoomInfo().value();
    const std::string description = _holder->Master()->Description;
    const auto banner = co_await TextureCache::Instance().GetOrLoadAsync(_holder->Master()->GetTexturePath());
    std::optional<std::filesystem::path> picture;
    if (banner) {
        picture = Places::Persistent() / "room.png";
        TextureExtensions::SaveFile(*banner, *picture);
    }
    co_await SocialConnectorHelper::ShareWithScreenshotAsync(
        CommonTextType::SharePrivateRoom, room.Key, picture,
        {Player::Data->Profile->Nickname, room.Comment, description});
}

namespace {

class PrivateMultiMatchingDebugStarter : public DebugStarterBase<PrivateMultiMatchingPresenter> {
    Task<> InitializeAsync(Ref<PrivateMultiMatchingPresenter> screen) override
    {
        return screen->InitializeAsync(Shared::Services::PrivateRoomRequest{
            .RoomId = 1, .Comment = GetText(CommonTextType::CreateRoomDefaultComment)});
    }
};

} // namespace

REGISTER_COMPONENT(PrivateMultiMatchingDebugStarter);
