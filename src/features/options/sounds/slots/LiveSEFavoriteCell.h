#pragma once

#include "features/options/sounds/LiveSEModel.h"
#include "ui/lists/FavoriteGridCell.h"

class LiveSEButton;

// One slot of a preset, with the sound that is in it.
class LiveSEFavoriteCell : public FavoriteGridCell<LiveSEModel::Pointer> {
public:
    void SetData(LiveSEModel::Pointer model) override;
    // `target` is the sound that the player has picked. The slot can only be pressed if this sound fits into it, or if
    // `target` is null.
    void SetButtonInteractable(const LiveSEMaster* target);

private:
    Wired<LiveSEButton> _seButton{this, "_seButton"};
    Wired<Image> _packImage{this, "_packImage"};
    Wired<Label> _categoryName{this, "_categoryName"};
};
