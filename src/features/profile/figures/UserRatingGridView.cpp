#include "features/profile/figures/UserRatingGridView.h"

#include "features/music/widgets/DifficultyLabel.h"
#include "features/music/widgets/MusicCategoryLabel.h"
#include "master/music/MusicMaster.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(UserRatingGridCell);
REGISTER_COMPONENT(UserRatingGridView);

void UserRatingGridCell::UpdateData(const UserRatingModel& model)
{
    const MusicMaster* music = model.Chart->Music();
    _musicName->Run(music->Name);
    _level->SetText(model.Chart->LevelText());
    ShowTexture(music->GetTextureAsync(), _jacketImage);
    _categoryLabel->Show(music->Category);
    _difficultyLabel->SetData(model.Chart->Difficulty);
    _userRating->SetNumber(model.Rating);
}
