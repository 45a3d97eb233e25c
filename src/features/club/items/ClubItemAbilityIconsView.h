#pragma once

#include "engine/graphics/Image.h"
#include "shared/objects/Club.h"

class ClubItemTargetIcon;

// Icons for what a club item can do at its current level: its special effect, and whose parameters it raises.
class ClubItemAbilityIconsView : public Component {
public:
    Task<> SetDataAsync(std::shared_ptr<const Shared::Objects::ClubItem> item);

private:
    Wired<Node> _special{this, "_special"};
    Wired<Image> _specialIconImage{this, "_specialIconImage"};
    Wired<Node> _buff{this, "_buff"};
    Wired<ClubItemTargetIcon> _buffIcon{this, "_buffIcon"};
    // Indexed by ClubItemEffectType.
    Setting<std::vector<std::shared_ptr<Picture>>> _specialIconSprites{this, "_specialIconSprites"};
};
