#pragma once

#include "core/Log.h"
#include "engine/base/Ref.h"

#include <utility>

namespace Engine {

// Runs a function when the scope of this object is left, in whatever way, even when a coroutine is cancelled. If the
// function uses an object that has been destroyed, the function ends with a DestroyedError, which is not logged. All
// other exceptions from the function are logged.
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
            // The object that was to be tidied up no longer exists.
        } catch (...) {
            Log::Report();
        }
    }

    // Runs the function now instead of at the end of the scope.
    void Now()
    {
        if (std::exchange(_isArmed, false))
            _function();
    }

    void Cancel() { _isArmed = false; }

private:
    Function _function;
    bool _isArmed = true;
};

} // namespace Engine
