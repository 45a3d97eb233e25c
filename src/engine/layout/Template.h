#pragma once

#include "engine/scene/Node.h"

#include <memory>

namespace Engine {

struct NodePlan;

// A layout that has been read and can be made any number of times. T is a component of its root, or the Node.
// Null when there was no such layout.
template <class T = Node> class Template {
public:
    Template() = default;
    explicit Template(std::shared_ptr<const NodePlan> plan) : _plan(std::move(plan)) {}

    explicit operator bool() const { return _plan != nullptr; }
    const std::shared_ptr<const NodePlan>& Plan() const { return _plan; }

private:
    std::shared_ptr<const NodePlan> _plan;
};

namespace Detail {

// Throws unless the root passes the test, before anything has woken.
Ref<Node> InstantiatePlan(const std::shared_ptr<const NodePlan>& plan, Ref<Node> parent, bool (*fits)(const Node&),
                          const char* wantedSignature);

} // namespace Detail

// Makes the layout as the last child of the parent; without one, in the scene that is never unloaded.
// Throws for a null template, and LayoutError for a mistake in it.
template <class T> Ref<T> Instantiate(const Template<T>& layout, Ref<Node> parent = {})
{
    if constexpr (std::is_same_v<T, Node>) {
        return Detail::InstantiatePlan(layout.Plan(), parent, nullptr, Detail::SignatureNaming<T>());
    } else {
        const auto fits = [](const Node& root) { return static_cast<bool>(root.Get<T>()); };
        const Ref<Node> root = Detail::InstantiatePlan(layout.Plan(), parent, fits, Detail::SignatureNaming<T>());
        return root ? root->Get<T>() : nullptr;
    }
}

} // namespace Engine
