#include "features/profile/figures/FriendScoreList.h"

#include "features/profile/ProfileView.h"
#include "framework/popup/PopupRoot.h"

REGISTER_COMPONENT(FriendScoreCell);
REGISTER_COMPONENT(FriendScoreList);

void FriendScoreCell::UpdateData(const FriendScore& score)
{
    _profileView->SetData(*score.Profile);
    _rankText->SetNumber(score.Rank);
    _pointLabel->SetText(Context);
    _pointText->SetNumber(score.Point);
}

void FriendScoreCell::OnWake()
{
    _profileView->OnLoadUserProfileClick().Add(this, PopupRoot::DestroyAllPopups);
}
