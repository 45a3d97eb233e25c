#pragma once

#include "engine/scene/Field.h"

#include <functional>
#include <string>
#include <type_traits>

namespace Engine {

// Something that a component offers to data by name: to the listeners of a layout and the events of a clip.
// The function takes no value, a number or a text.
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

    // That of the first component of the node which has one of that name; null when none has.
    static Operation* Find(const Node& node, std::string_view name);

    void Call(float number = 0, const std::string& text = {}) const { _call(number, text); }

private:
    std::function<void(float, const std::string&)> _call;
};

} // namespace Engine
