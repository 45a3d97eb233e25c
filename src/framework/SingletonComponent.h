#pragma once

#include "engine/scene/Node.h"

namespace Orvel {

// The base of a component that exists only once in the program, and belongs to no screen.
template <class T> class SingletonComponent : public Component {
public:
    // Returns the component that this class has created. Creates it at the first call, and again after it was
    // destroyed. Other components of the type T are ignored, for example one in a layout.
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
