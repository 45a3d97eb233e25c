#include "features/djsimulator/DJSimulatorStampView.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Random.h"
#include "engine/canvas/Rect.h"
#include "features/stamps/StampSelectWindow.h"
#include "master/profile/ProfileMasters.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(DJSimulatorStampView);

void DJSimulatorStampView::Initialize()
{
    _stampViews.emplace(_stampViewBase, MostStampsShown, nullptr, /*isActiveProcess*/ true);
    _stampSelectWindow->Initialize();
    _stampSelectWindow->OnSelected().Subscribe(this, [this](const StampMaster* stamp) { Show(stamp); });
}

void DJSimulatorStampView::Show(const StampMaster* stamp)
{
    const Ref<TextureImage> image = _stampViews->Get();
    const Vector2 place{Random::Shared().Float(), Random::Shared().Float()};
    image->GetRect()->SetAnchors(place, place);
    image->GetRect()->SetPosition({});
    ShowTexture(stamp->GetTextureAsync(), image, LoadingLook::Transparent);
    image->SetActive(true);
    SoundPlayer::PlayStamp(stamp);
}
