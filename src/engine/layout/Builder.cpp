#include "engine/layout/Builder.h"

#include "core/Strings.h"
#include "engine/base/OnExit.h"
#include "engine/layout/LayoutOrigin.h"
#include "engine/layout/NodeAttributes.h"
#include "engine/scene/EventField.h"
#include "engine/scene/Operation.h"

namespace Engine {
namespace {

const NodePlan& PlanOf(const Node& node)
{
    return *LayoutOrigin::Of(node)->plan;
}

// Returns the parent of the node, or null when the node is the root of the scope. A search for a name or an id goes
// upwards with this function, and so never leaves the file or style in which the name or id is valid.
Node* ParentInScope(const Node& node, LayoutScope scope)
{
    return PlanOf(node).IsRootOf(scope) ? nullptr : node.Parent().Get();
}

// Finds the field that takes the text between an element's tags: the first one called `text`, on the node or below it.
// Returns the field and its node, both null when there is none.
std::pair<const Node*, Field*> FirstTextField(const Node& node)
{
    for (const Component* component : node.ComponentList()) {
        if (Field* field = component->FindField("text"); field && field->TakesText())
            return {&node, field};
    }
    for (const Node* child : node.ChildList()) {
        if (const auto found = FirstTextField(*child); found.second)
            return found;
    }
    return {};
}

// Puts the text between an element's tags into the element's label. If another file uses this layout as a part, that
// file can set the same label by an attribute. This attribute then wins, and is recognised by its lower scope number.
void SetText(const Node& node, const PlannedAttribute& text)
{
    const auto [holder, field] = FirstTextField(node);
    if (!field)
        throw FieldError(fmt::format("<{}> has no label that could show this text", PlanOf(node).tag));
    if (const LayoutOrigin* origin = LayoutOrigin::Of(*holder)) {
        for (const PlannedAttribute& setting : origin->plan->settings) {
            if (setting.scope > text.scope || origin->FieldFor(setting).second != field)
                continue;
            if (setting.scope == text.scope)
                throw FieldError("this text is given twice: as an attribute and between the tags");
            return;
        }
    }
    field->SetFromText(text.value);
}

// Creates the children that the node's plan names, and their children. Adds the node and all its new descendants to
// `made`, in document order. Nodes that components have created for themselves are not added.
void MakeChildren(Node& node, std::vector<Node*>& made)
{
    made.push_back(&node);
    const LayoutOrigin& origin = *LayoutOrigin::Of(node);
    const NodePlan& plan = *origin.plan;
    for (const NodePlan& childPlan : plan.children) {
        const Ref<Node> child = LayoutOrigin::MakeNode({origin.plan, &childPlan}, &node, origin.root);
        child->SetActive(StartsActive(childPlan));
        MakeChildren(*child, made);
    }
    if (plan.text)
        plan.RethrowWithLine(*plan.text, [&] { SetText(node, *plan.text); });
}

void Link(Component& holder, const Field& field, Node& target, int index, std::string operation = {})
{
    const Node& node = *holder.GetNode();
    LayoutLink link{holder.GetType(), field.FieldName(), &target, index, std::move(operation)};
    link.Connect(node);
    LayoutOrigin::Of(node)->links.push_back(std::move(link));
}

bool IsTaken(const Component& holder, const Field& field, int index)
{
    if (field.IsList() && index == Field::NoIndex)
        return false;
    return std::ranges::any_of(LayoutOrigin::Of(*holder.GetNode())->links, [&](const LayoutLink& link) {
        return link.holder == holder.GetType() && link.field == field.FieldName() && link.index == index;
    });
}

// Splits "_buttons[2]" into the name and the index. For "_button", the index is NoIndex.
std::pair<std::string_view, int> SplitIndex(std::string_view id)
{
    const auto bracket = id.find('[');
    if (bracket == id.npos)
        return {id, Field::NoIndex};
    const auto index = id.ends_with(']') ? ParseInt(id.substr(bracket + 1, id.size() - bracket - 2)) : std::nullopt;
    if (!index || *index < 0)
        throw FieldError("expected a number between [ and ]");
    return {id.substr(0, bracket), *index};
}

void WireId(Node& node, const PlannedAttribute& id, std::string_view word)
{
    const auto [name, index] = SplitIndex(word);
    const bool beginsHere = id.component || PlanOf(node).IsRootOf(id.scope);
    for (Node* above = beginsHere ? &node : node.Parent().Get(); above; above = ParentInScope(*above, id.scope)) {
        for (const Ref<Component>& holder : LayoutOrigin::Of(*above)->components) {
            const Field* field = holder->FindField(name);
            if (!field || !field->TakesNodes())
                continue;
            if (IsTaken(*holder, *field, index))
                throw FieldError(
                    fmt::format("another node already has this id, and {} takes only one", holder->GetType().Name()));
            return Link(*holder, *field, node, index);
        }
    }
    throw FieldError("no component of the nodes above has a field with this name");
}

// Searches level by level, so that the node nearest to the top is found.
Node* FindNamed(Node& top, std::string_view name, std::optional<LayoutScope> scope)
{
    for (std::deque<Node*> open{&top}; !open.empty(); open.pop_front()) {
        const LayoutOrigin* origin = LayoutOrigin::Of(*open.front());
        if (origin && origin->plan->IsNamed(name, scope))
            return open.front();
        open.insert(open.end(), open.front()->ChildList().begin(), open.front()->ChildList().end());
    }
    return nullptr;
}

// Finds the node that "@", "@frame" or "@frame/label" stands for. The search begins inside `from`, and goes on inside
// its parent, then inside the parent's parent. In a repeated element, it therefore finds the nodes of the same copy.
Node& Resolve(Node& from, std::string_view reference, LayoutScope scope)
{
    if (!reference.starts_with('@'))
        throw FieldError("this field refers to a node: write @ and the node's name, or give the node an id");
    if (reference == "@")
        return from;

    const std::vector<std::string> path = Split(reference.substr(1), '/');
    Node* found = nullptr;
    for (Node* top = &from; top && !found; top = ParentInScope(*top, scope))
        found = FindNamed(*top, path.front(), scope);
    for (std::size_t step = 1; found && step < path.size(); ++step)
        found = FindNamed(*found, path[step], {});
    if (!found)
        throw FieldError(fmt::format("there is no node named {}", reference.substr(1)));
    return *found;
}

Node& NodeWithOperation(Node& from, std::string_view name, LayoutScope scope)
{
    for (Node* node = &from; node; node = ParentInScope(*node, scope)) {
        if (Operation::Find(*node, name))
            return *node;
    }
    throw FieldError(fmt::format("no component of this node or those above has an operation {}", name));
}

void WireIds(Node& node)
{
    const NodePlan& plan = PlanOf(node);
    for (const PlannedAttribute& id : plan.ids) {
        for (const std::string_view word : WordsOf(id.value))
            plan.RethrowWithLine({std::string(word), {}, id.source}, [&] { WireId(node, id, word); });
    }
}

void WireReferences(Node& node)
{
    const NodePlan& plan = PlanOf(node);
    for (const PlannedAttribute& setting : plan.settings) {
        plan.RethrowWithLine(setting, [&] {
            const auto [holder, field] = LayoutOrigin::Of(node)->FieldFor(setting);
            const bool isEvent = dynamic_cast<EventField*>(field);
            if (!isEvent && !(field && field->TakesNodes()))
                return;
            const auto words = WordsOf(setting.value);
            if (words.size() > 1 && !isEvent && !field->IsList())
                throw FieldError("this field takes only one node");
            for (const std::string_view word : words) {
                Node& target =
                    isEvent ? NodeWithOperation(node, word, setting.scope) : Resolve(node, word, setting.scope);
                Link(*holder, *field, target, Field::NoIndex, isEvent ? std::string(word) : std::string());
            }
        });
    }
}

void CheckFilled(const Node& node)
{
    const LayoutOrigin& origin = *LayoutOrigin::Of(node);
    for (std::size_t index = 0; index < origin.components.size(); ++index) {
        const PlannedComponent& planned = origin.plan->components[index];
        for (const Field* field : origin.components[index]->Fields()) {
            if (field->IsMissing())
                throw LayoutError(planned.source, field->FieldName(),
                                  fmt::format("this field of {} is not set. Give a node the id \"{}\", or refer to a "
                                              "node with {}=\"@NAME\"",
                                              planned.type.Name(), field->FieldName(), field->FieldName()));
        }
    }
}

} // namespace

Ref<Node> BuildInactive(std::shared_ptr<const NodePlan> plan, Ref<Node> parent)
{
    const Ref<Node> root = LayoutOrigin::MakeNode(std::move(plan), parent, 0);
    OnExit discard([root] { Destroy(root); });
    std::vector<Node*> made;
    MakeChildren(*root, made);
    for (Node* node : made)
        WireIds(*node);
    for (Node* node : made)
        WireReferences(*node);
    for (const Node* node : made)
        CheckFilled(*node);
    discard.Cancel();
    return root;
}

} // namespace Engine
