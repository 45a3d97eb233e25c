#pragma once

#include "core/Log.h"
#include "engine/base/Ref.h"

#include <utility>

namespace Engine {

// Runs a function on every way out of a scope, the cancellation of a coroutine included.
// Using a destroyed object ends the function in silence; other errors are logged.
template <class Function> class [[nodiscard]] OnExit {
public:
    [[nodiscard]] explicit OnExit(Function function) : _function(std::move(function)) {}
    OnExit(const OnExit&) = delete;
    OnExit& operator=(const OnExit&) = delete;

    ~OnExit()
    {
        try {
            Now();
        } catch (const DestroyedError&) {
            // What was to be tidied up has gone already.
        } catch (...) {
            Log::Report();
        }
    }

    // Runs it here instead of at the end.
    void Now()
    {
        if (std::exchange(_isArmed, false))
            _function();
    }

    void Never() { _isArmed = false; }

private:
    Function _function;
    bool _isArmed = true;
};

} // namespace Engine
