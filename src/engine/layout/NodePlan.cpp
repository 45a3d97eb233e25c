#include "engine/layout/NodePlan.h"

#include <algorithm>

namespace Engine {

const PlannedAttribute* NodePlan::Find(std::string_view name) const
{
    const auto found = std::ranges::find(attributes, name, &PlannedAttribute::name);
    return found == attributes.end() ? nullptr : &*found;
}

void NodePlan::RethrowWithLine(const XmlAttribute& attribute, FunctionRef<void()> function) const
{
    try {
        function();
    } catch (const std::exception& error) {
        const bool isElsewhere = attribute.source.file != source.file;
        attribute.Fail(error.what() + (isElsewhere ? " (used at " + source.ToString() + ")" : ""));
    }
}

bool NodePlan::IsRootOf(LayoutScope scope) const
{
    return std::ranges::count(rootOf, scope) > 0;
}

bool NodePlan::IsNamed(std::string_view name, std::optional<LayoutScope> scope) const
{
    return std::ranges::any_of(names, [&](const PlannedAttribute& given) {
        return given.value == name && given.scope == scope.value_or(given.scope);
    });
}

} // namespace Engine
