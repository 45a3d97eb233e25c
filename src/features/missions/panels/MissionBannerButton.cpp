#include "features/missions/panels/MissionBannerButton.h"

#include "engine/text/Label.h"
#include "master/missions/MissionMaster.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(MissionBannerButton);

void MissionBannerButton::UpdateContent(const MissionBanner& banner, bool isSelected)
{
    ::ShowTexture(banner.Group->GetBannerImageAsync(banner.BannerGroup), Ref<TextureImage>(_banner));
    _openPeriod->GetNode()->Parent()->SetActive(banner.Group->Category == MissionCategory::TimeLimited);
    _openPeriod->SetText(DateTimeHelper::GetRemainString(banner.Group->GetMissionOpenPeriod().second));
    _activeFrame->SetActive(isSelected);
    _inactiveFrame->SetActive(!isSelected);
    _inactiveCover->SetActive(!isSelected);
}
