#include "engine/layout/PlanAttributes.h"

#include <algorithm>
#include <deque>

namespace Engine {
namespace {

constexpr std::string_view NodeAttributes[] = {"active", "layer", "tag",    "anchor",  "stretch", "pos",
                                               "size",   "width", "height", "pivot",   "scale",   "turn",
                                               "enter",  "next",  "flex",   "minSize", "maxSize", "slot"};

bool ContradictsStretch(std::string_view name)
{
    return name == "anchor" || name == "size" || name == "width" || name == "height";
}

void SetNodeAttribute(NodePlan& node, const PlannedAttribute& attribute)
{
    std::erase_if(node.attributes, [&](const PlannedAttribute& earlier) {
        return earlier.name == attribute.name || (attribute.name == "stretch" && ContradictsStretch(earlier.name))
               || (earlier.name == "stretch" && ContradictsStretch(attribute.name));
    });
    node.attributes.push_back(attribute);
}

// Stores `size` as `width` and `height`, so that a later style or element can override just one of them.
void SetSize(NodePlan& node, const PlannedAttribute& size)
{
    const auto words = WordsOf(size.value);
    if (words.empty() || words.size() > 2)
        size.Fail("expected a width and a height, or one value for both");
    for (const auto& [name, value] : {std::pair{"width", words.front()}, std::pair{"height", words.back()}}) {
        PlannedAttribute side = size;
        side.name = name;
        side.value = value;
        SetNodeAttribute(node, side);
    }
}

// Finds the node with this name below `node`. Searches level by level, so that a style's own node is found before a
// node of the same name inside one of the style's parts.
NodePlan* FindInner(NodePlan& node, std::string_view name)
{
    for (std::deque<NodePlan*> open{&node}; !open.empty(); open.pop_front()) {
        for (NodePlan& child : open.front()->children) {
            if (child.IsNamed(name))
                return &child;
            open.push_back(&child);
        }
    }
    return nullptr;
}

void Merge(NodePlan& node, PlannedAttribute attribute)
{
    if (const auto dot = attribute.name.find('.'); dot != std::string::npos) {
        const std::string innerName = attribute.name.substr(0, dot);
        NodePlan* inner = FindInner(node, innerName);
        if (!inner)
            attribute.Fail("nothing inside <" + node.tag + "> is named " + innerName);
        attribute.name.erase(0, dot + 1);
        attribute.component.reset();
        Merge(*inner, std::move(attribute));
    } else if (attribute.name == "id") {
        node.ids.push_back(std::move(attribute));
    } else if (attribute.name == "name") {
        node.names.push_back(std::move(attribute));
    } else if (attribute.name == "size") {
        SetSize(node, attribute);
    } else if (IsNodeAttribute(attribute.name)) {
        SetNodeAttribute(node, attribute);
    } else {
        std::erase_if(node.settings, [&](const PlannedAttribute& earlier) {
            return earlier.name == attribute.name && earlier.component == attribute.component;
        });
        node.settings.push_back(std::move(attribute));
    }
}

} // namespace

bool IsNodeAttribute(std::string_view name)
{
    return std::ranges::count(NodeAttributes, name) > 0;
}

void MergeAttributes(NodePlan& node, std::span<const PlannedAttribute> attributes)
{
    const bool stretches = std::ranges::count(attributes, "stretch", &PlannedAttribute::name) > 0;
    for (const PlannedAttribute& attribute : attributes) {
        if (stretches && ContradictsStretch(attribute.name))
            attribute.Fail("cannot be combined with stretch, which already sets position and size");
        Merge(node, attribute);
    }
}

} // namespace Engine
