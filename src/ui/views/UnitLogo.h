#pragma once

#include "engine/graphics/Image.h"

struct UnitMaster;
namespace Shared::Objects {
struct Card;
}

// The logo of a band, in the size of its picture. All characters without a band share one logo.
class UnitLogo : public Component {
public:
    void Show(const UnitMaster* unit);
    // Does nothing when the unit does not exist.
    void Show(int unitId);
    void Show(const Shared::Objects::Card& card);

private:
    Wired<Image> _unitLogo{this, "_unitLogo"};
    // The index is that of UnitMaster::ImageIndex().
    Setting<std::vector<std::shared_ptr<Picture>>> _unitLogoSprites{this, "_unitLogoSprites"};
};
