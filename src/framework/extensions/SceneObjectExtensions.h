#pragma once

#include "engine/scene/Layers.h"
#include "engine/scene/Node.h"

namespace Orvel::Extensions {

class SceneObjectExtensions {
public:
    template <class T> static Ref<T> GetOrAddComponent(Ref<Node> node) { return node->GetOrAdd<T>(); }

    // Includes the node itself.
    static void SetLayerRecursively(Ref<Node> node, int layer) { node->SetLayer(layer, Reach::Branch); }
    static void SetLayerRecursively(Ref<Node> node, std::string_view name)
    {
        SetLayerRecursively(node, LayerNamed(name));
    }
    static void SetTagRecursively(Ref<Node> node, const std::string& tag) { node->SetTag(tag, Reach::Branch); }
};

} // namespace Orvel::Extensions
