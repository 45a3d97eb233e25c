#pragma once

#include "engine/canvas/Canvas.h"

// Puts the canvas of an overlay, when it wakes, in front of all other overlays that exist at that time.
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
