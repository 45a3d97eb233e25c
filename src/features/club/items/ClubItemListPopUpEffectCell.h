#pragma once

#include "engine/text/Label.h"

class ClubItemTargetIcon;
enum class ClubItemTargetType;

// By how much all items together raise the parameters of one unit, attribute, parameter or character, or of everybody.
class ClubItemListPopUpEffectCell : public Component {
public:
    void SetData(ClubItemTargetType type, int targetId, float effectValue);

private:
    Wired<ClubItemTargetIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _effectText{this, "_effectText"};
};
