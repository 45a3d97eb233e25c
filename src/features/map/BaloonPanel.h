#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/Graphic.h"
#include "framework/AutoCancellationTokenSource.h"

// A small speech balloon that keeps appearing and disappearing.
class BaloonPanel : public Component {
public:
    // Sets the colour of the balloon and of the small triangle with which it points at the speaker.
    void SetColor(Color color);
    // Lets the balloon appear and disappear again and again until the panel is destroyed. The task never completes.
    Task<> StartFadeAsync();

private:
    Wired<Graphic> _baloonImage{this, "_baloonImage"};
    Wired<Graphic> _triangleImage{this, "_triangleImage"};
    Wired<CanvasGroup> _canvas{this, "_canvas"};
    Setting<float> _durationSeconds{this, "_durationSeconds", 6}; // how long the balloon stays, including both fades
    Setting<float> _intervalSeconds{this, "_intervalSeconds", 7};
    Setting<float> _randomSeconds{this, "_randomSeconds", 3}; // the longest random time that is added to each interval
    Setting<float> _fadeSeconds{this, "_fadeSeconds", 0.5f};
    Orvel::AutoCancellationTokenSource _cycle;
};
