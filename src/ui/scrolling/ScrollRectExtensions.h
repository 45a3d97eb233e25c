#pragma once

#include "engine/motion/Tween.h"
#include "engine/widgets/ScrollView.h"

enum class ScrollRectFocusType { Top, Center, Bottom };

class ScrollRectExtensions {
public:
    // Scrolls a child of the content to the top, middle or bottom of the viewport, as far as the ends of the list
    // allow. The position of the child is measured at its pivot, which should lie on its upper edge.
    static Tween VerticallyScrollTo(Ref<ScrollView> scrollView, Ref<Rect> target, float scrollTime,
                                    ScrollRectFocusType focusType, Ease ease = Ease::Unset);
};
