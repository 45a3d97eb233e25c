#pragma once

#include "engine/scene/Field.h"

#include <functional>
#include <string>
#include <type_traits>

namespace Engine {

// A function of a component that can be called by name. Layouts call it when an event is raised, and animation clips at
// a certain time. The function has either no parameter, or one parameter, which is a number or a text.
//
//     Operation _close{this, "close", [this] { HideAsync().Forget(); }};
class Operation final : public Field {
public:
    template <class Function> Operation(FieldHolder* holder, const char* name, Function function) : Field(holder, name)
    {
        _call = [function]([[maybe_unused]] float number, [[maybe_unused]] const std::string& text) {
            if constexpr (std::is_invocable_v<Function>)
                function();
            else if constexpr (std::is_invocable_v<Function, float>)
                function(number);
            else
                function(text);
        };
    }

    // Finds the operation with this name on the first component of the node that has one. Null when there is none.
    static Operation* Find(const Node& node, std::string_view name);

    void Call(float number = 0, const std::string& text = {}) const { _call(number, text); }

private:
    std::function<void(float, const std::string&)> _call;
};

} // namespace Engine
