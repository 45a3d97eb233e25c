#pragma once

#include "core/FunctionRef.h"
#include "engine/layout/XmlElement.h"
#include "engine/scene/Type.h"

#include <optional>
#include <vector>

namespace Engine {

// Stands for one use of one file or style. Names and ids are known only within their scope. The scope of a part has a
// higher number than that of the file that uses it.
using LayoutScope = int;

// An attribute in whose value every "$name" has been replaced.
struct PlannedAttribute : XmlAttribute {
    LayoutScope scope = 0;
    // For an attribute of an element inside <with>: the index of that component. When this is empty, the attribute sets
    // the first component that has such a field.
    std::optional<std::size_t> component;
};

struct PlannedComponent {
    Type type;
    SourceLine source;
};

// Describes a node that is to be built, with its children. Everything that an element refers to has been put in: its
// styles, its copies by `repeat`, and the layouts of its parts.
struct NodePlan {
    std::string tag;
    SourceLine source;
    std::vector<PlannedComponent> components;
    // Attributes of the node itself, such as `width`. Each name occurs once.
    std::vector<PlannedAttribute> attributes;
    // Attributes that set fields of the node's components. Later ones override earlier ones.
    std::vector<PlannedAttribute> settings;
    std::vector<PlannedAttribute> ids;
    // At most one from each scope. The node itself gets the last one as its name.
    std::vector<PlannedAttribute> names;
    std::optional<PlannedAttribute> text;
    std::vector<LayoutScope> rootOf;
    std::vector<NodePlan> children;

    const PlannedAttribute* Find(std::string_view name) const;
    // Runs the function. When it throws, throws a LayoutError instead, which names the attribute and its line.
    void RethrowWithLine(const XmlAttribute& attribute, FunctionRef<void()> function) const;
    bool IsRootOf(LayoutScope scope) const;
    bool IsNamed(std::string_view name, std::optional<LayoutScope> scope = {}) const;
};

} // namespace Engine
