#pragma once

#include "engine/scene/EventField.h"
#include "engine/streams/Event.h"
#include "engine/widgets/Selectable.h"

namespace Engine {

class Button : public Selectable {
public:
    Event<> OnClick;

    // Waits for one click. Call it before the button is shown, otherwise a quick click is missed.
    Task<> NextClick(const CancelToken& token = {}) { return OnClick.Next(this, token); }
    // Clicks the button as a player would. Does nothing while the button is inactive or not interactable, and ignores a
    // second click within two frames. The first click may start a server call, which blocks input only from the next
    // frame on. When frames are long, a player could click again before that, and pay twice.
    void Click();

    void OnPointerClick(const PointerEvent&) override { Click(); }

protected:
    void OnSubmitKey() override { Click(); }

private:
    EventField _click{this, "click", OnClick};
    std::int64_t _nextClickFrame = 0;
};

} // namespace Engine
