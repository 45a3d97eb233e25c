#pragma once

#include "engine/scene/Node.h"

namespace Orvel {

// The base of a component of which the program keeps one, outside of all screens.
template <class T> class SingletonComponent : public Component {
public:
    // Made at the first call, and again after it was destroyed. One that a layout has placed is not it.
    static Ref<T> Instance()
    {
        static Ref<T> instance;
        if (!instance) {
            // It wakes only when it is known, so that OnWake may ask for it.
            const Ref<Node> node = Node::NewInactive(Type::Of<T>().FullName());
            instance = node->Add<T>();
            node->SetActive(true);
        }
        return instance;
    }
};

} // namespace Orvel
