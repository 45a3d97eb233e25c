#pragma once

#include "core/FunctionRef.h"
#include "engine/layout/XmlElement.h"
#include "engine/scene/Type.h"

#include <optional>
#include <vector>

namespace Engine {

// One use of one file or style. Names and ids are known within their scope only.
using LayoutScope = int;

// An attribute with the theme's values put in.
struct PlannedAttribute : XmlAttribute {
    LayoutScope scope = 0;
    // The component of the node that it was written on inside <with>; otherwise it is meant for whichever has it.
    std::optional<std::size_t> component;
};

struct PlannedComponent {
    Type type;
    SourceLine source;
};

// A node as it is to be built: its element with all styles, repetitions and the layouts of its parts spelled out.
struct NodePlan {
    std::string tag;
    SourceLine source;
    std::vector<PlannedComponent> components;
    // Those that describe the node itself, each name once.
    std::vector<PlannedAttribute> attributes;
    // Those for its components. Later ones win.
    std::vector<PlannedAttribute> settings;
    std::vector<PlannedAttribute> ids;
    // One per scope at most; the node is called by the last.
    std::vector<PlannedAttribute> names;
    std::optional<PlannedAttribute> text;
    std::vector<LayoutScope> rootOf;
    std::vector<NodePlan> children;

    const PlannedAttribute* Find(std::string_view name) const;
    // Runs the function; what it throws becomes a LayoutError about the attribute.
    void Blame(const XmlAttribute& attribute, FunctionRef<void()> function) const;
    bool IsRootOf(LayoutScope scope) const;
    bool IsNamed(std::string_view name, std::optional<LayoutScope> scope = {}) const;
};

} // namespace Engine
