#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Toggle;
class ToggleGroup;
} // namespace Engine

// One dot for each page, of which one is lit.
class Indicator : public Component {
public:
    // Lights the first. With fewer than two pages it is hidden.
    void SetUp(int number);
    // A page that it does not have changes nothing.
    void MoveTo(int index);

private:
    Wired<Toggle> _indicatorBase{this, "_indicatorBase"};
    Wired<ToggleGroup> _toggleGroup{this, "_toggleGroup"};
    std::vector<Ref<Toggle>> _indicators;
};
