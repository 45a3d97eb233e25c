#pragma once

#include "engine/text/Label.h"

class ClubItemTargetIcon;
enum class ClubItemTargetType;

// Shows by how much all items of a club together raise the parameters of one target: a band, an attribute, a parameter,
// a character, or everybody.
class ClubItemListPopUpEffectCell : public Component {
public:
    void SetData(ClubItemTargetType type, int targetId, float effectValue);

private:
    Wired<ClubItemTargetIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _effectText{this, "_effectText"};
};
