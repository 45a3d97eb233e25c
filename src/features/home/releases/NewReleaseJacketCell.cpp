#include "features/home/releases/NewReleaseJacketCell.h"

#include "features/music/widgets/MusicCategoryLabel.h"
#include "master/music/MusicMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(NewReleaseJacketCell);

void NewReleaseJacketCell::SetData(const ReleasedSong& song)
{
    _jacket->SetTexture(song.Jacket);
    _title->SetText(Format(CommonTextType::MusicNameWithBracket, song.Music->Name));
    _authors->SetText(song.Music->GetAuthors(GetText(CommonTextType::SpaceSymbol)));
    _categoryLabel->Show(song.Music->Category);
}

void NewReleaseJacketCell::PlayLoopText()
{
    _title->Play();
    _authors->Play();
}
