#include "features/profile/likes/LikeListCell.h"

#include "features/club/screen/ClubPresenter.h"
#include "features/profile/ProfileView.h"
#include "framework/ui/OnPress.h"
#include "shared/helpers/DateTexts.h"

REGISTER_COMPONENT(LikeListCell);

void LikeListCell::UpdateData(const Shared::Services::Like& like)
{
    _userId = like.TargetUser->Id;
    _profileView->SetData(*like.TargetUser);
    _date->SetText(DateTexts::Short(like.CreatedDateTime));
}

void LikeListCell::OnWake()
{
    _profileView->OnLoadUserProfileClick().Add(this, [this] { Context(); });
    OnPress(this, _visitButton, [this] {
        Context();
        return ClubPresenter::VisitAsync(_userId);
    });
}
