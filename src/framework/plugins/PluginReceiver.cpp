#include "framework/plugins/PluginReceiver.h"

namespace Orvel::Plugins {

Ref<Node> PluginReceiver::Object()
{
    static Ref<Node> object;
    if (!object)
        object = Node::New("PluginReceiver");
    return object;
}

} // namespace Orvel::Plugins
