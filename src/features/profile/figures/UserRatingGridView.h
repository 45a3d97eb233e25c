#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/profile/figures/UserRatingModel.h"
#include "framework/list/VerticalGridListManager.h"

class DifficultyLabel;
class LoopText;
class MusicCategoryLabel;

class UserRatingGridCell : public ListItemViewBase<UserRatingModel> {
public:
    void UpdateData(const UserRatingModel& model) override;

private:
    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    Wired<LoopText> _musicName{this, "_musicName"};
    Wired<Label> _level{this, "_level"};
    Wired<DifficultyLabel> _difficultyLabel{this, "_difficultyLabel"};
    Wired<MusicCategoryLabel> _categoryLabel{this, "_categoryLabel"};
    Wired<Label> _userRating{this, "_userRating"};
};

// Lists the songs from which a player's rating is calculated.
class UserRatingGridView : public Orvel::List::VerticalGridListManager<UserRatingGridCell, UserRatingModel> {};
