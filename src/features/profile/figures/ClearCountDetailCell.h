#pragma once

#include "engine/text/Label.h"
#include "features/profile/figures/ClearCounts.h"

class DifficultyLabel;

// Shows for each difficulty how many charts the player has cleared in one way, such as with a full combo. If the player
// keeps these numbers private, shows a notice instead.
class ClearCountDetailCell : public Component {
public:
    void SetData(ClearCounts counts, std::string_view headerText, bool isDisable);

private:
    // The numbers and their labels are in the order of the difficulties, beginning with Easy.
    Wired<Label[]> _fullComboCountValues{this, "_fullComboCountValues"};
    Wired<DifficultyLabel[]> _difficultyLabel{this, "_difficultyLabel"};
    Wired<Label> _headerText{this, "_headerText", Optional};
    Wired<Node> _publicSettingObjectParent{this, "_publicSettingObjectParent"};
    Wired<Node> _privateSettingObject{this, "_privateSettingObject"};
};
