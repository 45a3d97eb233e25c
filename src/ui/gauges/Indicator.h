#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Toggle;
class ToggleGroup;
} // namespace Engine

// A row of dots, one for each page. The dot of the current page is lit.
class Indicator : public Component {
public:
    // Shows this number of dots, and lights the first. The row is hidden when there is only one page or none.
    void SetUp(int number);
    // Lights the dot of this page. Does nothing when there is no such page.
    void MoveTo(int index);

private:
    Wired<Toggle> _indicatorBase{this, "_indicatorBase"};
    Wired<ToggleGroup> _toggleGroup{this, "_toggleGroup"};
    std::vector<Ref<Toggle>> _indicators;
};
