#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/Graphic.h"
#include "framework/AutoCancellationTokenSource.h"

// A small speech balloon that shows itself now and then.
class BaloonPanel : public Component {
public:
    // Of the body and of its pointer.
    void SetColor(Color color);
    // Begins the cycle, which ends with the panel.
    Task<> StartFadeAsync();

private:
    Wired<Graphic> _baloonImage{this, "_baloonImage"};
    Wired<Graphic> _triangleImage{this, "_triangleImage"};
    Wired<CanvasGroup> _canvas{this, "_canvas"};
    Setting<float> _durationSeconds{this, "_durationSeconds", 6}; // fades included
    Setting<float> _intervalSeconds{this, "_intervalSeconds", 7};
    Setting<float> _randomSeconds{this, "_randomSeconds", 3}; // the longest wait before it shows itself
    Setting<float> _fadeSeconds{this, "_fadeSeconds", 0.5f};
    Orvel::AutoCancellationTokenSource _cycle;
};
