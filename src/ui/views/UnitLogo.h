#pragma once

#include "engine/graphics/Image.h"

struct UnitMaster;
namespace Shared::Objects {
struct Card;
}

// The logo of a band, at its picture's size. All who are in none share one.
class UnitLogo : public Component {
public:
    void Show(const UnitMaster* unit);
    // A unit that does not exist leaves it as it is.
    void Show(int unitId);
    void Show(const Shared::Objects::Card& card);

private:
    Wired<Image> _unitLogo{this, "_unitLogo"};
    // By the unit's image index.
    Setting<std::vector<std::shared_ptr<Picture>>> _unitLogoSprites{this, "_unitLogoSprites"};
};
