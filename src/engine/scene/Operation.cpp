#include "engine/scene/Operation.h"

#include "engine/scene/Node.h"

namespace Engine {

Operation* Operation::Find(const Node& node, std::string_view name)
{
    for (const Component* component : node.ComponentList()) {
        if (auto* operation = dynamic_cast<Operation*>(component->FindField(name)))
            return operation;
    }
    return nullptr;
}

} // namespace Engine
