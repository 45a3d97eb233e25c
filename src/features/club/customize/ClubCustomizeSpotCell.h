#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

// A tab for a spot of the club, or for a kind of spots.
class ClubCustomizeSpotCell : public Component {
public:
    // Adds a copy of this tab with the given name after the other tabs.
    Ref<ClubCustomizeSpotCell> Clone(std::string_view name, std::function<void()> onClick);
    void SetSelected(bool isSelected);

private:
    Wired<Label[]> _nameTexts{this, "_nameTexts"};
    Wired<Button> _button{this, "_button"};
    Wired<Node> _activeObject{this, "_activeObject"};
};
