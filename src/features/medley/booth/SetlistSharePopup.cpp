#include "features/medley/booth/SetlistSharePopup.h"

#include "app/links/DeepLinkManager.h"
#include "app/share/SocialConnectorHelper.h"
#include "core/Places.h"
#include "framework/appbase/ProcessMissionSaveData.h"
#include "framework/ui/OnPress.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(SetlistSharePopup, FullScreenPopupContentBase);

Task<> SetlistSharePopup::ShowAsync(std::string setlistName, std::shared_ptr<RenderTexture> picture)
{
    SetTitle(CommonTextType::SetlistShare);
    _texture = std::move(picture);
    _image->SetTexture(_texture);
    OnPress(this, _button, [this, setlistName] { return ShareAsync(setlistName); });
    return ShowAsync(true);
}

Task<> SetlistSharePopup::ShareAsync(std::string setlistName)
{
    const auto path = Places::Persistent() / "setlist.png";
    TextureExtensions::SaveFile(*TextureExtensions::ToTexture2D(*_texture), path);
    const std::string query = DeepLinkManager::CreateQueryString(DeepLinkManager::DeepLinkTarget::Club, "");
    SocialConnectorHelper::ShareWithScreenshotAsync(CommonTextType::ShareSetlist, query, path,
                                                    {Player::Data->Profile->Nickname, setlistName})
        .Forget();
    ReportMissionTargetsAsync({Shared::Services::MissionTarget::ShareSetList}).RunInBackground();
    HideAsync().Forget();
    co_return;
}
