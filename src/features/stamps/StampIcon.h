#pragma once

#include "engine/graphics/TextureImage.h"
#include "ui/lists/FavoriteGridCell.h"

struct StampMaster;

// A stamp to tap, or an empty slot for one.
class StampIcon : public FavoriteGridCell<const StampMaster*> {
public:
    void SetData(const StampMaster* stamp) override;

private:
    Wired<Node> _emptyImage{this, "_emptyImage"};
    Wired<TextureImage> _stampImage{this, "_stampImage"};
};
