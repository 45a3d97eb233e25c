#include "engine/layout/Planner.h"

#include "core/Strings.h"
#include "engine/layout/LayoutLibrary.h"
#include "engine/layout/PlanAttributes.h"

#include <algorithm>

namespace Engine {
namespace {

constexpr int MostCopies = 1000;

bool IsStyle(const XmlElement& element)
{
    return element.tag == "Style";
}

const PlannedAttribute* Find(const std::vector<PlannedAttribute>& attributes, std::string_view name)
{
    const auto found = std::ranges::find(attributes, name, &PlannedAttribute::name);
    return found == attributes.end() ? nullptr : &*found;
}

// The component that an element stands for. Empty for <Node> and <World>, which stand for none.
std::optional<Type> TypeOf(std::string_view tag, const SourceLine& source)
{
    if (tag == "Node" || tag == "World")
        return {};
    if (const Type type = Type::Named(tag == "Text" ? "Label" : tag))
        return type;
    throw LayoutError(source, "<" + std::string(tag) + ">", "there is no component with this name");
}

// Returns the styles with this name that may be used for the type. Styles for a base class come before those for a
// derived class.
std::vector<const XmlElement*> FittingStyles(const ThemeSheet& theme, std::string_view name, std::optional<Type> type)
{
    std::vector<std::pair<const XmlElement*, std::optional<Type>>> fitting;
    for (const XmlElement& style : theme.StylesNamed(name)) {
        const XmlAttribute* kind = style.Find("for");
        const auto wanted = kind ? TypeOf(kind->value, kind->source) : std::nullopt;
        if (wanted && !(type && type->DerivesFrom(*wanted)))
            continue;
        const auto firstMoreSpecial = std::ranges::find_if(fitting, [&](const auto& other) {
            return other.second && (!wanted || other.second->DerivesFrom(*wanted));
        });
        fitting.emplace(firstMoreSpecial, &style, wanted);
    }
    std::vector<const XmlElement*> styles;
    for (const auto& entry : fitting)
        styles.push_back(entry.first);
    return styles;
}

// Returns the layout that belongs to an element: the one that its attribute `layout` names, or else the one with the
// name of its component. Null when the attribute is "none", or when the component has no layout. Throws when the named
// layout is missing or has another root element.
std::shared_ptr<const XmlElement> OwnLayout(const XmlElement& element, const PlannedAttribute* named)
{
    LayoutLibrary& library = LayoutLibrary::Current();
    if (!named) {
        auto own = library.Find(element.tag);
        return own && own->tag == element.tag && own.get() != &element ? own : nullptr;
    }
    if (named->value == "none")
        return nullptr;
    auto layout = library.Find(named->value);
    if (!layout)
        named->Fail("there is no layout " + named->value);
    if (layout->tag != element.tag)
        named->Fail("this layout cannot be used here, because the root of " + named->value + " is <" + layout->tag
                    + ">");
    return layout;
}

// Finds the node that a style or layout has marked by slot="yes". An element that uses the style or layout puts its own
// children there. Null when no node is marked.
NodePlan* FindSlot(NodePlan& branch, const NodePlan& root)
{
    for (auto child = branch.children.rbegin(); child != branch.children.rend(); ++child) {
        const PlannedAttribute* mark = child->Find("slot");
        if (mark && mark->value == "yes" && root.IsRootOf(mark->scope)) {
            NodePlan* deeper = FindSlot(*child, *child);
            return deeper ? deeper : &*child;
        }
        if (NodePlan* slot = FindSlot(*child, root))
            return slot;
    }
    return nullptr;
}

std::size_t AddComponent(NodePlan& node, Type type, const SourceLine& source)
{
    const auto present = std::ranges::find_if(
        node.components, [&](const PlannedComponent& component) { return component.type.DerivesFrom(type); });
    if (present != node.components.end())
        return static_cast<std::size_t>(present - node.components.begin());
    node.components.push_back({type, source});
    return node.components.size() - 1;
}

NodePlan BareNode(const XmlElement& element, std::optional<Type> type)
{
    NodePlan node;
    node.tag = element.tag;
    node.source = element.source;
    if (type)
        AddComponent(node, *type, element.source);
    return node;
}

} // namespace

NodePlan Planner::Plan(const XmlElement& root)
{
    for (const char* name : {"repeat", "when"}) {
        if (const XmlAttribute* attribute = root.Find(name))
            attribute->Fail("is not allowed on the root element");
    }
    const auto type = TypeOf(root.tag, root.source);
    NodePlan node = BareNode(root, type);
    Planner().ApplyDefinition({node, type, {}}, root, {});
    return node;
}

void Planner::AddChild(std::vector<NodePlan>& siblings, const XmlElement& element, const Context& context)
{
    if (const XmlAttribute* when = element.Find("when")) {
        const std::string condition = Substituted(*when, context).value;
        if (condition.empty() || condition == "no")
            return;
    }

    const XmlAttribute* repeat = element.Find("repeat");
    const std::optional<int> copies = repeat ? ParseInt(Substituted(*repeat, context).value) : 1;
    if (!copies || *copies < 0 || *copies > MostCopies)
        repeat->Fail("expected a number of copies");

    const auto type = TypeOf(element.tag, element.source);
    Context inner = context;
    for (int index = 0; index < *copies; ++index) {
        if (repeat) {
            inner.variables["index"] = std::to_string(index);
            inner.variables["number"] = std::to_string(index + 1);
        }
        NodePlan node = BareNode(element, type);
        ApplyElement({node, type, {}}, element, inner, {});
        siblings.push_back(std::move(node));
    }
}

void Planner::AddWith(NodePlan& node, const XmlElement& element, const Context& context)
{
    const auto type = TypeOf(element.tag, element.source);
    if (!type || !element.children.empty())
        element.Fail("<with> can only contain components, and these cannot have children");
    for (const XmlAttribute& attribute : element.attributes) {
        if (IsNodeAttribute(attribute.name) || attribute.name == "name" || attribute.name == "repeat")
            attribute.Fail("must be written on the element around <with>");
    }
    const std::size_t countBefore = node.components.size();
    const std::size_t component = AddComponent(node, *type, element.source);
    ApplyElement({node, type, component, component == countBefore}, element, context, {});
}

Planner::Names Planner::ApplyDefinition(const Target& target, const XmlElement& definition, const Attributes& arguments)
{
    if (std::ranges::count(_openDefinitions, &definition) > 0)
        definition.Fail(IsStyle(definition) ? "the style contains itself" : "the layout contains itself");
    _openDefinitions.push_back(&definition);

    Context context{++_lastScope, {}};
    target.node.rootOf.push_back(context.scope);
    Names parameters;
    for (const XmlElement& parameter : definition.children) {
        if (parameter.tag != "Parameter")
            continue;
        const std::string& name = parameter.Require("name").value;
        if (const PlannedAttribute* argument = Find(arguments, name))
            context.variables[name] = argument->value;
        else if (const XmlAttribute* fallback = parameter.Find("value"))
            context.variables[name] = Substituted(*fallback, context).value;
        else
            throw LayoutError(target.node.source, name,
                              "this parameter is missing; it is declared in " + parameter.source.ToString());
        parameters.insert(name);
    }
    parameters.merge(ApplyElement(target, definition, context, arguments));

    _openDefinitions.pop_back();
    return parameters;
}

Planner::Names Planner::ApplyElement(const Target& target, const XmlElement& element, const Context& context,
                                     Attributes arguments)
{
    Attributes own = Substituted(element, context);
    arguments.insert(arguments.end(), own.begin(), own.end());
    Names parameters = ApplyLayoutAndStyles(target, element, own, arguments);
    ApplyContent(target, element, context);

    std::erase_if(own, [&](const PlannedAttribute& attribute) {
        const std::string& name = attribute.name;
        return parameters.contains(name) || name == "style" || name == "layout" || name == "repeat" || name == "when"
               || (IsStyle(element) && (name == "name" || name == "for"));
    });
    for (PlannedAttribute& attribute : own)
        attribute.component = target.component;
    MergeAttributes(target.node, own);
    return parameters;
}

Planner::Names Planner::ApplyLayoutAndStyles(const Target& target, const XmlElement& element, const Attributes& own,
                                             const Attributes& arguments)
{
    Names parameters;
    if (!IsStyle(element)) {
        const auto layout = target.component ? nullptr : OwnLayout(element, Find(own, "layout"));
        if (layout) {
            parameters = ApplyDefinition(target, *layout, arguments);
        } else if (target.isNew) {
            for (const XmlElement* style : FittingStyles(_theme, "", target.type))
                parameters.merge(ApplyDefinition(target, *style, arguments));
        }
    }

    if (const PlannedAttribute* names = Find(own, "style")) {
        for (const std::string_view name : WordsOf(names->value)) {
            auto styles = FittingStyles(_theme, name, target.type);
            if (styles.empty())
                names->Fail(fmt::format("the theme has no style \"{}\" for <{}>", name, target.node.tag));
            parameters.merge(ApplyDefinition(target, *styles.back(), arguments));
        }
    }
    return parameters;
}

void Planner::ApplyContent(const Target& target, const XmlElement& element, const Context& context)
{
    NodePlan& node = target.node;
    std::vector<NodePlan> children;
    for (const XmlElement& child : element.children) {
        if (child.tag == "with") {
            for (const XmlElement& component : child.children)
                AddWith(node, component, context);
        } else if (child.tag != "Parameter") {
            AddChild(children, child, context);
        } else if (&element != _openDefinitions.back()) {
            child.Fail("must be directly inside a style or the root element of a layout");
        }
    }

    NodePlan* slot = children.empty() ? nullptr : FindSlot(node, node);
    std::ranges::move(children, std::back_inserter(slot ? slot->children : node.children));
    if (element.text)
        node.text = Substituted(*element.text, context);
}

Planner::Attributes Planner::Substituted(const XmlElement& element, const Context& context) const
{
    Attributes attributes;
    for (const XmlAttribute& attribute : element.attributes)
        attributes.push_back(Substituted(attribute, context));
    return attributes;
}

PlannedAttribute Planner::Substituted(const XmlAttribute& attribute, const Context& context) const
{
    return {{attribute.name, _theme.Substitute(attribute, context.variables), attribute.source}, context.scope, {}};
}

} // namespace Engine
