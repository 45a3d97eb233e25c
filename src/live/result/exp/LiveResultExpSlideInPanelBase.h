#pragma once

#include "engine/canvas/Rect.h"
#include "engine/widgets/ScrollView.h"

// A panel whose content is hidden beyond its right edge until SlideInAsync() is called.
class LiveResultExpSlideInPanelBase : public Component {
public:
    static constexpr float SlideInSeconds = 0.3f;

    Task<> SlideInAsync();

protected:
    void OnWake() final;

private:
    // Scrolls until the panel's lower edge is visible.
    Task<> ScrollToAsync();

    Wired<Rect> _body{this, "_body"};
    Wired<ScrollView> _scrollRect{this, "_scrollRect", Optional};
};
