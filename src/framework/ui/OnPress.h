#pragma once

#include "assets/sound/OutgameSE.h"
#include "engine/widgets/Button.h"

// The function that a press calls. It returns nothing or a task. The task is not waited for.
class PressHandler {
public:
    template <std::invocable Function> PressHandler(Function function)
    {
        if constexpr (std::is_void_v<std::invoke_result_t<Function>>)
            _run = std::move(function);
        else
            _run = [function = std::move(function)] { function().Forget(); };
    }

    void operator()() const { _run(); }

private:
    std::function<void()> _run;
};

// Plays the sound and calls the handler whenever the button is clicked, for as long as the owner lives.
//
//     OnPress(this, _decideButton, [this] { return DecideAsync(); });
//     OnPress(this, _backButton, [this] { Close(); }, OutgameSE::Cancel);
Subscription OnPress(Owner* owner, Ref<Button> button, PressHandler handler, OutgameSE sound = OutgameSE::OK);
