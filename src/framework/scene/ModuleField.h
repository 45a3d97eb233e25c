#pragma once

#include "engine/scene/Component.h"
#include "framework/scene/IModule.h"

#include <vector>

namespace Orvel::Scene {

struct ModuleAttribute {
    // Always a fresh module, even when one of that type is loaded.
    bool ForceUnload = false;
};

// The side of a module field that the manager sees.
class ModuleFieldBase : public Field {
public:
    Type ModuleType() const { return _type; }
    ModuleAttribute Attribute() const { return _attribute; }
    virtual void Assign(Ref<IModule> module) = 0;

protected:
    ModuleFieldBase(FieldHolder* holder, const char* name, Type type, ModuleAttribute attribute)
        : Field(holder, name), _type(type), _attribute(attribute)
    {
    }

private:
    Type _type;
    ModuleAttribute _attribute;
};

// Null for a module that is gone. Unlike Ref::As it needs T to be declared only.
template <class T> Ref<T> ModuleAs(Ref<IModule> module)
{
    const Ref<Component> component = module.As<Component>();
    void* address = component ? Type::Of<T>().AddressIn(*component) : nullptr;
    return address ? Ref<T>::FromParts(static_cast<T*>(address), module.Id()) : nullptr;
}

// A shared module that a screen needs. It is filled before the screen initializes; T need only be declared.
//
//     ModuleField<MusicSelectModule> _musicSelectModule{this, "_musicSelectModule", {.ForceUnload = true}};
template <class T> class ModuleField final : public ModuleFieldBase, public Ref<T> {
public:
    ModuleField(FieldHolder* holder, const char* name, ModuleAttribute attribute = {})
        : ModuleFieldBase(holder, name, Type::Of<T>(), attribute)
    {
    }

    void Assign(Ref<IModule> module) override { Ref<T>::operator=(ModuleAs<T>(module)); }
};

struct IModuleExtensions {
    // In the order in which they load: those of the module's own class as declared, then those of its bases.
    static std::vector<ModuleFieldBase*> GetModuleFields(const IModule& module);
};

} // namespace Orvel::Scene

using Orvel::Scene::ModuleField;
