#pragma once

#include "engine/layout/NodePlan.h"
#include "engine/layout/ThemeSheet.h"

#include <set>

namespace Engine {

// Turns a layout into the plan of its nodes. The attributes and children of an element come from several layers, and
// later layers override earlier ones. The order is: the styles for its kind of component, the layout of its component,
// the styles that it names, and last what is written on the element itself.
class Planner {
public:
    static NodePlan Plan(const XmlElement& root);

private:
    using Attributes = std::vector<PlannedAttribute>;
    using Names = std::set<std::string, std::less<>>;

    // The file or style in which an element is written, and the variables that may be used there.
    struct Context {
        LayoutScope scope = 0;
        Variables variables;
    };

    // What receives the attributes of a style, a layout or an element: a node or, for an element inside <with>, one
    // component of a node.
    struct Target {
        NodePlan& node;
        std::optional<Type> type;
        std::optional<std::size_t> component;
        // False when an element inside <with> stands for a component that the node already has. The styles for this
        // kind of component have then been applied, and are not applied again.
        bool isNew = true;
    };

    void AddChild(std::vector<NodePlan>& siblings, const XmlElement& element, const Context& context);
    void AddWith(NodePlan& node, const XmlElement& element, const Context& context);

    // These three functions return the names of the parameters that the element's layouts and styles declare. An
    // attribute with such a name is passed on as an argument, and does not set a field of a component.
    Names ApplyDefinition(const Target& target, const XmlElement& definition, const Attributes& arguments);
    Names ApplyElement(const Target& target, const XmlElement& element, const Context& context, Attributes arguments);
    Names ApplyLayoutAndStyles(const Target& target, const XmlElement& element, const Attributes& own,
                               const Attributes& arguments);

    void ApplyContent(const Target& target, const XmlElement& element, const Context& context);
    Attributes Substituted(const XmlElement& element, const Context& context) const;
    PlannedAttribute Substituted(const XmlAttribute& attribute, const Context& context) const;

    const ThemeSheet& _theme = ThemeSheet::Current();
    LayoutScope _lastScope = 0;
    std::vector<const XmlElement*> _openDefinitions;
};

} // namespace Engine
