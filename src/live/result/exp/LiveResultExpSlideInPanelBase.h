#pragma once

#include "engine/canvas/Rect.h"
#include "engine/widgets/ScrollView.h"

// A panel whose body waits beyond its right edge until its turn has come.
class LiveResultExpSlideInPanelBase : public Component {
public:
    static constexpr float SlideInSeconds = 0.3f;

    Task<> SlideInAsync();

protected:
    void OnWake() final;

private:
    // As far as it takes to see the panel's lower edge.
    Task<> ScrollToAsync();

    Wired<Rect> _body{this, "_body"};
    Wired<ScrollView> _scrollRect{this, "_scrollRect", Optional};
};
