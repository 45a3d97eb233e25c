#pragma once

#include <stdexcept>
#include <utility>

template <class Signature> class Hook;

// A function that is declared and called on a lower floor (see src/README.md), but supplied by one file on a higher
// floor. As long as no file has supplied it, a call does nothing and returns an empty value.
//
//     static inline Hook<void(int)> OnLevelUp;                        // lower floor: in a header
//     const HookUp celebration(Player::OnLevelUp, ShowFireworks);     // higher floor: in a source file, at file scope
template <class Result, class... Arguments> class Hook<Result(Arguments...)> {
public:
    using Function = Result (*)(Arguments...);

    Result operator()(Arguments... arguments) const
    {
        return _function ? _function(std::forward<Arguments>(arguments)...) : Result();
    }

private:
    friend struct HookUp;

    Function _function = nullptr;
};

struct HookUp {
    template <class Signature> HookUp(Hook<Signature>& hook, typename Hook<Signature>::Function function)
    {
        if (std::exchange(hook._function, function))
            throw std::logic_error("Two files supply a function for the same Hook");
    }
};
