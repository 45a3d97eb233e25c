#pragma once

#include "engine/graphics/Image.h"

struct UnitMaster;
namespace Shared::Objects {
struct Card;
}

// The logo of a band, in the original size of the picture. Characters without a band all have the same logo.
class UnitLogo : public Component {
public:
    void Show(const UnitMaster* unit);
    // Does nothing when the unit does not exist.
    void Show(int unitId);
    void Show(const Shared::Objects::Card& card);

private:
    Wired<Image> _unitLogo{this, "_unitLogo"};
    // Indexed by UnitMaster::ImageIndex().
    Setting<std::vector<std::shared_ptr<Picture>>> _unitLogoSprites{this, "_unitLogoSprites"};
};
