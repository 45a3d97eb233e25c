#include "framework/scene/ModuleField.h"

namespace Orvel::Scene {

std::vector<ModuleFieldBase*> IModuleExtensions::GetModuleFields(const IModule& module)
{
    std::vector<ModuleFieldBase*> moduleFields;
    for (Field* field : dynamic_cast<const FieldHolder&>(module).Fields()) {
        if (auto* moduleField = dynamic_cast<ModuleFieldBase*>(field))
            moduleFields.push_back(moduleField);
    }
    return moduleFields;
}

} // namespace Orvel::Scene
