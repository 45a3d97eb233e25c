#pragma once

#include "engine/scene/Node.h"

// The node that receives messages from the platform's own code. That code calls operations of the node's components by
// name.
namespace Orvel::Plugins::PluginReceiver {

// Created at first use. It is not destroyed when the screen changes.
Ref<Node> Object();

template <class T> Ref<T> AddReceiver()
{
    return Object()->GetOrAdd<T>();
}

} // namespace Orvel::Plugins::PluginReceiver
