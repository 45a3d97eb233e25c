#pragma once

#include "core/FunctionRef.h"
#include "engine/layout/XmlElement.h"
#include "engine/scene/Type.h"

#include <optional>
#include <vector>

namespace Engine {

// The number that identifies a scope. Each use of a file or style is a scope of its own, and its names and ids are
// valid only there. A file that uses a part names the part's nodes through the part: "@frame/label" is the node `label`
// in the part `frame`, and the attribute "label.color" on the part's element sets the colour of its node `label`. The
// scope of a part has a higher number than the scope of the file that uses the part.
using LayoutScope = int;

// An attribute of a layout. In its value, each "$name" has already been replaced by the value of that name.
struct PlannedAttribute : XmlAttribute {
    LayoutScope scope = 0;
    // The index of the component whose field the attribute sets. Only given for attributes of an element inside <with>,
    // because each such element stands for one component. Any other attribute belongs to the first component that has a
    // field with its name.
    std::optional<std::size_t> component;
};

struct PlannedComponent {
    Type type;
    SourceLine source;
};

// Describes a node that is to be built, with its children. The plan is complete: styles are applied, elements with
// `repeat` are copied, and the layouts of parts are inserted.
struct NodePlan {
    std::string tag;
    SourceLine source;
    std::vector<PlannedComponent> components;
    // Attributes of the node itself, such as `width`. Each name occurs once.
    std::vector<PlannedAttribute> attributes;
    // Attributes that set fields of the node's components. Later ones override earlier ones.
    std::vector<PlannedAttribute> settings;
    std::vector<PlannedAttribute> ids;
    // A node can have one name in each scope. The last name in this list becomes the name of the node itself.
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
