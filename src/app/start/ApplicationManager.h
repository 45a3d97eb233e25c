#pragma once

#include "engine/scene/Component.h"

// Pauses the music and the game's clock while the game does not have the focus. Starts the sound system when the first
// sound is played. There is one instance, which exists as long as the program runs.
class ApplicationManager : public Component {
public:
    // Starts the sound system, with the player's volume settings. Further calls do nothing.
    static void InitializeCri();

protected:
    void OnWake() override;

private:
    void ShowBelt();
    void OnFocus(bool hasFocus);

    // The black bands at the sides of the screen, for screens that are wider than the interface.
    Wired<Node> _blackBelt{this, "_blackBelt"};
    // This node is active once the sound system has been started.
    Wired<Node> _cri{this, "_cri"};
    Setting<float> _defaultTimeScale{this, "_defaultTimeScale", 1};
};
