#pragma once

#include "engine/scene/Component.h"

// Holds music and clock still while the game is in the background, and starts the sound when it is first wanted.
// One of them lives as long as the program.
class ApplicationManager : public Component {
public:
    // Starts the sound with the player's volumes. Only the first call does anything.
    static void InitializeCri();

protected:
    void OnWake() override;

private:
    void ShowBelt();
    void OnFocus(bool hasFocus);

    // Beside the interface, on a screen that is wider than it.
    Wired<Node> _blackBelt{this, "_blackBelt"};
    // Active once the sound has been started.
    Wired<Node> _cri{this, "_cri"};
    Setting<float> _defaultTimeScale{this, "_defaultTimeScale", 1};
};
