#pragma once

#include "features/options/sounds/LiveSEModel.h"
#include "ui/lists/FavoriteGridCell.h"

class LiveSEButton;

// One slot of a preset, with the sound that is in it.
class LiveSEFavoriteCell : public FavoriteGridCell<LiveSEModel::Pointer> {
public:
    void SetData(LiveSEModel::Pointer model) override;
    // Only lets the player press this slot if the sound fits into it. When `target` is null, the slot can always be
    // pressed.
    void SetButtonInteractable(const LiveSEMaster* target);

private:
    Wired<LiveSEButton> _seButton{this, "_seButton"};
    Wired<Image> _packImage{this, "_packImage"};
    Wired<Label> _categoryName{this, "_categoryName"};
};
