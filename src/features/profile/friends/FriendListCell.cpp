#include "features/profile/friends/FriendListCell.h"

#include "features/profile/ProfileView.h"
#include "framework/ui/OnPress.h"
#include "shared/helpers/DateTimeHelper.h"

REGISTER_COMPONENT(FriendListCell);

void FriendListCell::UpdateData(const FriendEntry& other)
{
    _userId = other->Profile->Id;
    _profile->SetData(*other->Profile);
    _lastLoginAt->SetText(DateTimeHelper::GetLastLoginString(other->Profile->LastLoginAt));
    _favoriteImage->SetActive(other->IsMusicFavorite);

    const bool isPicker = Context.UpdateSelectButton != nullptr;
    _selectButton->SetActive(isPicker);
    _buttonBase->SetActive(!isPicker);
    if (isPicker) {
        const FriendSelectButton look = Context.UpdateSelectButton(*other);
        _selectText->SetText(look.Text);
        _selectButton->SetInteractable(look.IsInteractable);
    } else {
        _buttonBase->UpdateButton(*other->Profile, other->Status);
    }
}

void FriendListCell::OnWake()
{
    OnPress(this, _selectButton, [this] { return Context.OnSelectedAsync(_userId); });
    _profile->OnLoadUserProfileClick().Add(this, [this] {
        if (Context.OnLoadUserProfile)
            Context.OnLoadUserProfile();
    });
}
