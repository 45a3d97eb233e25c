#pragma once

#include "engine/graphics/Image.h"
#include "shared/objects/Club.h"

class ClubItemTargetIcon;

// What a club item can do, as signs: whether it has its special effect, and whom it makes stronger.
class ClubItemAbilityIconsView : public Component {
public:
    Task<> SetDataAsync(std::shared_ptr<const Shared::Objects::ClubItem> item);

private:
    Wired<Node> _special{this, "_special"};
    Wired<Image> _specialIconImage{this, "_specialIconImage"};
    Wired<Node> _buff{this, "_buff"};
    Wired<ClubItemTargetIcon> _buffIcon{this, "_buffIcon"};
    // By the effect that is switched on: normal, special.
    Setting<std::vector<std::shared_ptr<Picture>>> _specialIconSprites{this, "_specialIconSprites"};
};
