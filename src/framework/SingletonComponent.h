#pragma once

#include "engine/scene/Node.h"

namespace Orvel {

// The base of a component that exists only once in the program, and belongs to no screen.
template <class T> class SingletonComponent : public Component {
public:
    // Creates the component at the first call, and again after it was destroyed. A component of the same type that
    // stands in a layout is never returned.
    static Ref<T> Instance()
    {
        static Ref<T> instance;
        if (!instance) {
            // The node is activated only after `instance` has been set, so that T's OnWake() may call Instance().
            const Ref<Node> node = Node::NewInactive(Type::Of<T>().FullName());
            instance = node->Add<T>();
            node->SetActive(true);
        }
        return instance;
    }
};

} // namespace Orvel
