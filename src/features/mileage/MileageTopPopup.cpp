#include "features/mileage/MileageTopPopup.h"

#include "features/mileage/MileageCommonView.h"
#include "features/mileage/MileageHelper.h"
#include "features/mileage/MileageNextRankGauge.h"
#include "features/mileage/MileageRewardConfirmPopup.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/popup/OpenPopup.h"
#include "master/missions/MileageMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MileageTopPopup, QZVPopupContentBase);

Task<> MileageTopPopup::ShowAsync()
{
    SetTitle(CommonTextType::MileageRank);
    co_await PrepareAsync(RenderAsync());
    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();
}

Task<> MileageTopPopup::RenderAsync()
{
    const Shared::Services::MileageStatus status = co_await MileageHelper::GetMileageStatusAsync();
    _userName->SetText(Player::Data->Profile->Nickname);
    _point->SetNumber(status.Point);
    _thisMonth->Render(status.Rank, true);
    _nextMonth->Render(MileageMaster::Get(status.Point)->Rank, false);
    _gauge->SetData(status.Point);

    OnPress(this, _mileageTips,
            [] { return TipsPopUp::ShowAsync(CommonTextType::WhatIsMileage, "ondemand/tips/Mileage_{0:00}.jpg"); });
    OnPress(this, _rewardConfirmButton,
            [rank = status.Rank] { return OpenPopupAsync<MileageRewardConfirmPopup>(rank); });
    ShowTexture(Player::GetProfileDisplayCard()->LoadSDImageAsync(Shared::Objects::Card::SDPose::Normal, false),
                _sdChara);
}
