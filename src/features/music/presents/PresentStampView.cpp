#include "features/music/presents/PresentStampView.h"

#include "assets/sound/SoundPlayer.h"
#include "master/profile/ProfileMasters.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(PresentStampView);

void PresentStampView::SetData(int stampId)
{
    _stamp = StampMaster::GetOrDefault(stampId);
    SetActive(_stamp != nullptr);
    if (_stamp)
        ShowTexture(_stamp->GetTextureAsync(), _image);
}

void PresentStampView::OnWake()
{
    _button->OnClick.Add(this, [this] { SoundPlayer::PlayStamp(_stamp); });
}
