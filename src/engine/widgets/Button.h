#pragma once

#include "engine/scene/EventField.h"
#include "engine/streams/Event.h"
#include "engine/widgets/Selectable.h"

namespace Engine {

class Button : public Selectable {
public:
    Event<> OnClick;

    // Waits for one click. Call it before the button is shown, or a quick player is missed.
    Task<> NextClick(const CancelToken& token = {}) { return OnClick.Next(this, token); }
    // As the player's: nothing happens unless it is active and interactable, nor right behind another. What the first
    // has begun, such as a call, may block input only in the next frame, and where frames are long a second one would
    // come before it and pay twice.
    void Click();

    void OnPointerClick(const PointerEvent&) override { Click(); }

protected:
    void OnSubmitKey() override { Click(); }

private:
    EventField _click{this, "click", OnClick};
    std::int64_t _nextClickFrame = 0;
};

} // namespace Engine
