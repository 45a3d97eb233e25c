#pragma once

#include "engine/layout/NodePlan.h"
#include "engine/layout/ThemeSheet.h"

#include <set>

namespace Engine {

// Spells a layout out into the plan of its nodes. An element is put together in layers, each of which wins over
// those before: the styles of its kind, its own layout, the styles it names, and what is written on it.
class Planner {
public:
    static NodePlan Plan(const XmlElement& root);

private:
    using Attributes = std::vector<PlannedAttribute>;
    using Names = std::set<std::string, std::less<>>;

    // Where an element is written.
    struct Context {
        LayoutScope scope = 0;
        Variables variables;
    };

    // What a layer is laid on: a node, or one component of it for an element inside <with>.
    struct Target {
        NodePlan& node;
        std::optional<Type> type;
        std::optional<std::size_t> component;
        // False for a component that an earlier layer has brought, with the styles of its kind.
        bool isNew = true;
    };

    void AddChild(std::vector<NodePlan>& siblings, const XmlElement& element, const Context& context);
    void AddWith(NodePlan& node, const XmlElement& element, const Context& context);

    // The three give the names of the parameters that were taken from the arguments.
    Names ApplyDefinition(const Target& target, const XmlElement& definition, const Attributes& arguments);
    Names ApplyElement(const Target& target, const XmlElement& element, const Context& context, Attributes arguments);
    Names ApplyFoundation(const Target& target, const XmlElement& element, const Attributes& own,
                          const Attributes& arguments);

    void ApplyContent(const Target& target, const XmlElement& element, const Context& context);
    Attributes Substituted(const XmlElement& element, const Context& context) const;
    PlannedAttribute Substituted(const XmlAttribute& attribute, const Context& context) const;

    const ThemeSheet& _theme = ThemeSheet::Current();
    LayoutScope _lastScope = 0;
    std::vector<const XmlElement*> _openDefinitions;
};

} // namespace Engine
