#pragma once

#include "engine/text/Label.h"

class ClubItemTargetIcon;
enum class ClubItemTargetType;

// Shows by how many percent all items of a club together strengthen one target: the cards of a band, an attribute or a
// character, one parameter of all cards, or all cards.
class ClubItemListPopUpEffectCell : public Component {
public:
    void SetData(ClubItemTargetType type, int targetId, float effectValue);

private:
    Wired<ClubItemTargetIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _effectText{this, "_effectText"};
};
