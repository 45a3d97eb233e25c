#include "engine/layout/LayoutOrigin.h"

#include "core/Log.h"
#include "engine/base/OnExit.h"
#include "engine/layout/NodeAttributes.h"
#include "engine/scene/EventField.h"
#include "engine/scene/Operation.h"

#include <fmt/ranges.h>

namespace Engine {

void LayoutLink::Connect(const Node& node) const
{
    Field& own = *node.GetExact(holder)->FindField(field);
    if (operation.empty())
        return own.Fill(*target, index);
    dynamic_cast<EventField&>(own).GetEvent().AddFromLayout(target.Get(), [target = target, name = operation] {
        if (const Operation* found = Operation::Find(*target, name))
            found->Call();
    });
}

Ref<Node> LayoutOrigin::MakeNode(std::shared_ptr<const NodePlan> plan, Ref<Node> parent, Identity root)
{
    const Ref<Node> node = Node::NewInactive(plan->names.empty() ? plan->tag : plan->names.back().value, parent);
    OnExit discard([node] { Destroy(node); });
    node->_origin = std::make_shared<LayoutOrigin>(LayoutOrigin{plan, root ? root : node.Id(), {}, {}});
    LayoutOrigin& origin = *node->_origin;

    for (const PlannedComponent& component : plan->components) {
        if (!component.type.CanCreate())
            throw LayoutError(component.source, "<" + component.type.Name() + ">",
                              "cannot be used in a layout, because it is only a base class");
        origin.components.push_back(node->Add(component.type));
    }
    ApplyNodeAttributes(*node, *plan);
    for (const PlannedAttribute& setting : plan->settings) {
        plan->RethrowWithLine(setting, [&] {
            const auto [component, field] = origin.FieldFor(setting);
            if (!field) // the attribute is `enabled`
                component->SetEnabled(ParsedSetting<bool>(setting.value));
            else if (!field->TakesNodes() && !dynamic_cast<EventField*>(field))
                Log::RunAt([&] { return fmt::format("{}: {}", setting.source.ToString(), setting.name); },
                           [&] { field->SetFromText(setting.value); });
        });
    }
    discard.Cancel();
    return node;
}

std::pair<Component*, Field*> LayoutOrigin::FieldFor(const PlannedAttribute& setting) const
{
    std::span<const Ref<Component>> candidates = components;
    if (setting.component)
        candidates = candidates.subspan(*setting.component, 1);
    if (setting.name == "enabled" && !candidates.empty())
        return {candidates.front().Get(), nullptr};

    for (const Ref<Component>& component : candidates) {
        if (Field* field = component->FindField(setting.name))
            return {component.Get(), field};
    }
    std::vector<std::string_view> known;
    for (const Ref<Component>& component : candidates) {
        for (const Field* field : component->Fields())
            known.push_back(field->FieldName());
    }
    const std::string& tag = setting.component ? candidates.front()->GetType().Name() : plan->tag;
    throw FieldError(known.empty()
                         ? fmt::format("<{}> has no such attribute, and no fields of its own", tag)
                         : fmt::format("<{}> has no such attribute. Its fields are {}", tag, fmt::join(known, ", ")));
}

} // namespace Engine
