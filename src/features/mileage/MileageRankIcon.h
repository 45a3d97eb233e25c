#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "shared/objects/MissionTypes.h"

class MileageRankIcon : public Component {
public:
    void SetRank(MileageRank rank);

private:
    Wired<Image> _emblemImage{this, "_emblemImage"};
    Wired<Label> _nameText{this, "_nameText"};
    Setting<std::vector<std::shared_ptr<Picture>>> _emblemSprites{this, "_emblemSprites"}; // indexed by MileageRank
};
