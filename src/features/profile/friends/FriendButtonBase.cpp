#include "features/profile/friends/FriendButtonBase.h"

#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(FriendButtonBase);

void FriendButtonBase::UpdateButton(const Shared::Objects::UserProfile& other, Shared::Objects::FriendStatus status)
{
    using enum Shared::Objects::FriendStatus;
    _userId = other.Id;
    _name = other.Nickname;
    _status = status;
    const auto show = [this](ButtonType type, bool isShown) { _buttons[std::to_underlying(type)]->SetActive(isShown); };
    show(ButtonType::Release, status == Friend || status == FavoriteFriend);
    show(ButtonType::Cancel, status == Sent);
    show(ButtonType::Approve, status == Pending);
    show(ButtonType::Deny, status == Pending);
    show(ButtonType::Request, status == None);
}

void FriendButtonBase::OnWake()
{
    for (int index = 0; index < _buttons.Count(); ++index)
        OnPress(this, _buttons[index],
                [this, index] { _onPressed.Emit(Press{_userId, _name, ButtonType{index}, _status}); });
}
