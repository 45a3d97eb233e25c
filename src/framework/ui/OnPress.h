#pragma once

#include "assets/sound/OutgameSE.h"
#include "engine/widgets/Button.h"

// What a press does: a function that returns nothing, or a task, which is then forgotten.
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

// Gives a button its sound and its effect, for as long as the owner lives.
//
//     OnPress(this, _decideButton, [this] { return DecideAsync(); });
//     OnPress(this, _backButton, [this] { Close(); }, OutgameSE::Cancel);
Subscription OnPress(Owner* owner, Ref<Button> button, PressHandler handler, OutgameSE sound = OutgameSE::OK);
