#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Fields.h"

namespace Engine {
class Canvas;
class CanvasGroup;
class Rect;
} // namespace Engine

// The content of the canvas "ConnectingCanvas": a small level meter that is shown while the player waits for a call or
// for a file. It fades in late, so that quick calls do not make it flicker.
class ConnectingIndicator : public Component {
public:
    void SetCalling(bool isCalling);

protected:
    void UpdateLate() override;

private:
    bool IsHeldUpByFile();

    Wired<Canvas> _canvas{this, "_canvas"};
    Wired<CanvasGroup> _group{this, "_group"};
    Wired<Rect[]> _bars{this, "_bars"};
    bool _isCalling = false;
    float _secondsWithoutFile = 0;
    float _shownSeconds = 0;
};
