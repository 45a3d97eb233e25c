#include "engine/layout/Clone.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/LayoutOrigin.h"
#include "engine/scene/Scenes.h"

namespace Engine {
namespace {

using Copies = std::unordered_map<const Node*, Ref<Node>>;

void CopyShownState(const Component& original, Component& copy)
{
    copy.SetEnabled(original.IsEnabled());
    for (std::size_t index = 0; index < original.Fields().size(); ++index) {
        const Field& field = *original.Fields()[index];
        if (!field.FieldName().starts_with('_'))
            copy.Fields()[index]->CopyFrom(field);
    }
}

bool WasMadeWith(const Node& child, const LayoutOrigin& parent)
{
    const LayoutOrigin* origin = LayoutOrigin::Of(child);
    return origin && origin->root == parent.root;
}

Ref<Node> CopyBranch(const Node& original, Ref<Node> parent, Identity root, Copies& copies)
{
    const LayoutOrigin* origin = LayoutOrigin::Of(original);
    // The list of children is copied before the new node is made. If the new node becomes a child of the original, the
    // list would otherwise contain it, and the copy would be copied too.
    const std::vector<Node*> children = original.ChildList();
    const Ref<Node> copy = origin ? LayoutOrigin::MakeNode(origin->plan, parent, root) : Node::NewInactive({}, parent);
    copies[&original] = copy;
    copy->SetName(original.Name());
    copy->SetLayer(original.Layer());
    copy->SetTag(original.Tag());
    copy->GetRect()->CopyPlace(*original.GetRect());

    for (const Component* component : original.ComponentList()) {
        const Type type = component->GetType();
        Ref<Component> counterpart = copy->GetExact(type);
        if (!counterpart && !origin && type.CanCreate())
            counterpart = copy->Add(type);
        if (counterpart)
            CopyShownState(*component, *counterpart);
    }
    for (const Node* child : children) {
        if (!origin || WasMadeWith(*child, *origin))
            CopyBranch(*child, copy, origin ? LayoutOrigin::Of(*copy)->root : 0, copies)->SetActive(child->IsActive());
    }
    return copy;
}

void CopyLinks(const Node& original, const Node& copy, const Copies& copies)
{
    const LayoutOrigin* origin = LayoutOrigin::Of(original);
    if (!origin)
        return;
    for (LayoutLink link : origin->links) {
        if (const auto inner = copies.find(link.target.Get()); inner != copies.end())
            link.target = inner->second;
        if (!link.target)
            continue;
        link.Connect(copy);
        LayoutOrigin::Of(copy)->links.push_back(std::move(link));
    }
}

} // namespace

Ref<Node> Clone(Ref<Node> node, Ref<Node> parent)
{
    Copies copies;
    const Ref<Node> copy = CopyBranch(*node, parent, 0, copies);
    for (const auto& [original, made] : copies)
        CopyLinks(*original, *made, copies);
    if (!parent)
        SceneOf(node)->Adopt(copy);
    copy->SetActive(node->IsActive());
    return copy;
}

Ref<Node> Clone(Ref<Node> node)
{
    return Clone(node, node->Parent());
}

} // namespace Engine
