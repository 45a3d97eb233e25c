#pragma once

#include "engine/scene/Component.h"

#include <functional>

namespace Engine {
class Button;
}

// Gives each press of the back key, Escape, to the newest handler that still lives. When that does not want it, or
// there is none, a toast says so. Presses while input is blocked are dropped.
class AndroidBackKey : public Component {
public:
    // The callback tells whether it has used the press; removeFunc whether the handler is dead.
    static void RegisterCallback(std::function<bool()> callback, std::function<bool()> removeFunc);
    // The key presses the button for as long as that exists. Hidden or disabled, it still owns the key.
    static void RegisterClickCallback(Ref<Button> button);
    // The same for a panel that unfolds over a screen: for as long as that is shown.
    static void RegisterClickCallback(Ref<Button> button, Ref<Node> panel);
    // The button that the key presses now; null when it does something else.
    static Ref<Button> PressedButton();

protected:
    void Update() override;
};
