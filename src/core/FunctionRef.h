#pragma once

#include <memory>
#include <type_traits>
#include <utility>

namespace Engine {

// A parameter type that accepts any callable without copying it. A function must not store its FunctionRef parameter,
// because the callable may be gone after the call. Code with FunctionRef compiles much faster than with std::function.
template <class Signature> class FunctionRef;

template <class Result, class... Arguments> class FunctionRef<Result(Arguments...)> {
public:
    template <class Callable>
        requires(!std::is_same_v<std::remove_cvref_t<Callable>, FunctionRef>
                 && std::is_invocable_r_v<Result, Callable&, Arguments...>)
    FunctionRef(Callable&& callable)
        : _callable(const_cast<void*>(static_cast<const void*>(std::addressof(callable)))),
          _call([](void* target, Arguments... arguments) -> Result {
              auto& function = *static_cast<std::remove_reference_t<Callable>*>(target);
              return static_cast<Result>(function(std::forward<Arguments>(arguments)...));
          })
    {
    }

    Result operator()(Arguments... arguments) const { return _call(_callable, std::forward<Arguments>(arguments)...); }

private:
    void* _callable;
    Result (*_call)(void*, Arguments...);
};

} // namespace Engine
