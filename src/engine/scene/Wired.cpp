#include "engine/scene/Wired.h"

#include "engine/scene/Node.h"

#include <fmt/core.h>

namespace Engine::Detail {

namespace {

constexpr int LargestIndex = 9999;

} // namespace

WiredField::WiredField(FieldHolder* holder, const char* name, Type wantedType, bool isOptional)
    : Field(holder, name), _wantedType(wantedType), _isOptional(isOptional)
{
}

WiredField::Target WiredField::TargetIn(Node& node, int index) const
{
    if (index != NoIndex && !IsList())
        throw FieldError("this field is not an array, so it has no [index]");
    if (index < NoIndex || index > LargestIndex)
        throw FieldError(fmt::format("{} is not a valid index", index));
    if (!_wantedType)
        return {&node, node.Id()};
    if (!_wantedType.IsRegistered())
        throw FieldError(
            fmt::format("the component {} must be registered with REGISTER_COMPONENT", _wantedType.Name()));
    const Ref<Component> component = node.Get(_wantedType);
    if (!component)
        throw FieldError(
            fmt::format("this field needs a {}, but the node '{}' has none", _wantedType.Name(), node.Name()));
    return {_wantedType.AddressIn(*component), component.Id()};
}

} // namespace Engine::Detail
