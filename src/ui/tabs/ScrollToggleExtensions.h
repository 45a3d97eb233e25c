#pragma once

#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Toggle.h"

class ScrollToggleExtensions {
public:
    // Gives each tab its own position in a list that they share. The toggles must be in a group, so that the old tab
    // tells off before the new one tells on.
    static Subscription Bind(const std::vector<Ref<Toggle>>& toggles, Ref<Rect> content, Ref<ScrollView> scrollView,
                             bool isVertical = true);
};
