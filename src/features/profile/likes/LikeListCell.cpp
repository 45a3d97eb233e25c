#include "features/profile/likes/LikeListCell.h"

#include "features/club/screen/ClubPresenter.h"
#include "features/profile/ProfileView.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(LikeListCell);

void LikeListCell::UpdateData(const Shared::Services::Like& like)
{
    _userId = like.TargetUser->Id;
    _profileView->SetData(*like.TargetUser);
    _date->SetText(like.CreatedDateTime.ToString("MM/dd HH:mm"));
}

void LikeListCell::OnWake()
{
    _profileView->OnLoadUserProfileClick().Add(this, [this] { Context(); });
    OnPress(this, _visitButton, [this] {
        Context();
        return ClubPresenter::VisitAsync(_userId);
    });
}
