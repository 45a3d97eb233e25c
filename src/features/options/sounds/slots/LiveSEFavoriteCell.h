#pragma once

#include "features/options/sounds/LiveSEModel.h"
#include "ui/lists/FavoriteGridCell.h"

class LiveSEButton;

// One slot of a preset, with the sound that is in it.
class LiveSEFavoriteCell : public FavoriteGridCell<LiveSEModel::Pointer> {
public:
    void SetData(LiveSEModel::Pointer model) override;
    // Only a slot that can take the picked sound can be pressed; with null, every one.
    void SetButtonInteractable(const LiveSEMaster* target);

private:
    Wired<LiveSEButton> _seButton{this, "_seButton"};
    Wired<Image> _packImage{this, "_packImage"};
    Wired<Label> _categoryName{this, "_categoryName"};
};
