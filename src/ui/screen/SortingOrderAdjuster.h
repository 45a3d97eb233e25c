#pragma once

#include "engine/canvas/Canvas.h"

// Lifts an overlay's canvas, when it wakes, above those of all other overlays that exist.
class SortingOrderAdjuster : public Component {
public:
    static constexpr int MinSortOrder = 104;

protected:
    void OnWake() override;
    void OnDestroy() override;

private:
    // That of its own node, unless the layout names one.
    Wired<Canvas> _canvas{this, "_canvas", Optional};
};
