#include "features/medley/select/MedleyMusicSelectCell.h"

#include "features/music/widgets/AllDifficultyView.h"
#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MedleyMusicSelectCell);

void MedleyMusicSelectCell::SetData(const MusicMaster* music)
{
    _addIcon->SetActive(!music);
    for (const Ref<Component> part :
         std::initializer_list<Ref<Component>>{_deleteButton, _jacketImage, _musicName, _difficulties})
        part->SetActive(music != nullptr);
    if (!music || music == std::exchange(_music, music))
        return;
    _difficulties->SetData(music);
    _musicName->Run(music->Name);
    ShowTexture(music->GetTextureAsync(), _jacketImage);
}
