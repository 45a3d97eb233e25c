#pragma once

#include "engine/motion/Tween.h"
#include "engine/widgets/ScrollView.h"

enum class ScrollRectFocusType { Top, Center, Bottom };

class ScrollRectExtensions {
public:
    // Scrolls until `target` is at the top, middle or bottom of the viewport, or until the end of the list. `target` is
    // a child of the content. Its pivot should be at its upper edge, because this function takes the position of the
    // pivot for that of the upper edge.
    static Tween VerticallyScrollTo(Ref<ScrollView> scrollView, Ref<Rect> target, float scrollTime,
                                    ScrollRectFocusType focusType, Ease ease = Ease::Unset);
};
