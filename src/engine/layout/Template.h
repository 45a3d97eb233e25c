#pragma once

#include "engine/scene/Node.h"

#include <memory>

namespace Engine {

struct NodePlan;

// A layout that has been read. Instantiate() makes nodes from it, any number of times. T is the component that the root
// of the layout must have; with Node, every root is accepted. The template is null when there is no such layout.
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

// Throws when the root does not pass the test `fits`, before any component runs its OnWake().
Ref<Node> InstantiatePlan(const std::shared_ptr<const NodePlan>& plan, Ref<Node> parent, bool (*fits)(const Node&),
                          const char* wantedSignature);

} // namespace Detail

// Creates the nodes of the layout as the last child of the parent. Without a parent, they go into the scene that is
// never unloaded. Throws when the template is null, and a LayoutError when the layout has a mistake.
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
