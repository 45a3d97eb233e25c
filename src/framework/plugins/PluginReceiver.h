#pragma once

#include "engine/scene/Node.h"

// The node to which a platform's own code sends its messages, by calling operations of its components by name.
namespace Orvel::Plugins::PluginReceiver {

// Made at first use; it outlives all screens.
Ref<Node> Object();

template <class T> Ref<T> AddReceiver()
{
    return Object()->GetOrAdd<T>();
}

} // namespace Orvel::Plugins::PluginReceiver
