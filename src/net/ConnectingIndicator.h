#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Fields.h"

namespace Engine {
class Canvas;
class CanvasGroup;
class Rect;
} // namespace Engine

// What the "ConnectingCanvas" shows: a small level meter. It fades in late, so that quick calls do not make it flicker.
class ConnectingIndicator : public Component {
protected:
    void UpdateLate() override;

private:
    Wired<Canvas> _canvas{this, "_canvas"};
    Wired<CanvasGroup> _group{this, "_group"};
    Wired<Rect[]> _bars{this, "_bars"};
    float _shownSeconds = 0;
};
