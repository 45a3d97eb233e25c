#include "features/music/presents/MusicPresentInfoCell.h"

#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/LoopText.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(MusicPresentInfoCell);

void MusicPresentInfoCell::UpdateData(const int& musicId)
{
    const MusicMaster* music = MusicMaster::Get(musicId);
    ShowTexture(music->GetTextureAsync(), _musicJacket);
    _musicName->Run(music->Name);
    _unitName->Run(music->UnitName());
    _authors->SetText(music->GetAuthors("\n"));
    _unitLogo->Show(music->Unit());
}
