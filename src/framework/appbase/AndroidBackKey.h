#pragma once

#include "engine/scene/Component.h"

#include <functional>

namespace Engine {
class Button;
}

// Handles the back key, which is Escape on a keyboard. A press goes to the newest handler that is still in use, and to
// no other. When that handler does not use the press, or there is no handler, a toast tells the player that the key
// does nothing now. While input is blocked, presses are ignored.
class AndroidBackKey : public Component {
public:
    // `callback` is called when the key is pressed, and returns whether it has used the press. `removeFunc` returns
    // true as soon as the handler is no longer in use.
    static void RegisterCallback(std::function<bool()> callback, std::function<bool()> removeFunc);
    // As long as this button exists, the back key presses it. While the button is hidden or disabled, the key does
    // nothing, and does not reach older handlers either.
    static void RegisterClickCallback(Ref<Button> button);
    // Like the function above, for a button on a panel that opens over a screen. When the panel is hidden, the back key
    // no longer presses the button. So call this function each time that the panel opens.
    static void RegisterClickCallback(Ref<Button> button, Ref<Node> panel);
    // Returns the button that the back key would press now, even if the button is hidden or disabled. Null when the key
    // would call a callback that belongs to no button, or when no handler is registered.
    static Ref<Button> PressedButton();

protected:
    void Update() override;
};
