#pragma once

#include "assets/sound/OutgameSE.h"
#include "engine/widgets/Button.h"

// What a press does: a function that returns nothing, or a task, which then runs on by itself. When the server refuses
// what it asks and nobody has told the player, the press does.
class PressHandler {
public:
    template <std::invocable Function> PressHandler(Function function)
    {
        if constexpr (std::is_void_v<std::invoke_result_t<Function>>)
            _run = std::move(function);
        else
            _run = [function = std::move(function)] { RunOn(WithoutAnswer(function())); };
    }

    void operator()() const { _run(); }

private:
    static Task<> WithoutAnswer(Task<> work) { return work; }
    template <class T> static Task<> WithoutAnswer(Task<T> work) { co_await std::move(work); }
    static void RunOn(Task<> work);

    std::function<void()> _run;
};

// Gives a button its sound and its effect, for as long as the owner lives.
//
//     OnPress(this, _decideButton, [this] { return DecideAsync(); });
//     OnPress(this, _backButton, [this] { Close(); }, OutgameSE::Cancel);
Subscription OnPress(Owner* owner, Ref<Button> button, PressHandler handler, OutgameSE sound = OutgameSE::OK);
