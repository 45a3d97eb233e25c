#pragma once

#include "engine/canvas/Canvas.h"

// Puts the canvas of an overlay in front of all other overlays. This happens once, when the overlay wakes.
class SortingOrderAdjuster : public Component {
public:
    static constexpr int MinSortOrder = 104;

protected:
    void OnWake() override;
    void OnDestroy() override;

private:
    // When the layout does not set it, this is the canvas of the component's own node.
    Wired<Canvas> _canvas{this, "_canvas", Optional};
};
