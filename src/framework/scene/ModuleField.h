#pragma once

#include "engine/scene/Component.h"
#include "framework/scene/IModule.h"

#include <vector>

namespace Orvel::Scene {

struct ModuleAttribute {
    // The screen gets a new module, even when a module of this type is already loaded. The old module is unloaded.
    bool ForceUnload = false;
};

// The part of a module field that does not depend on the type of its module. SceneManager only knows this part.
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

// Casts the module to T. Null when the module is not a T or no longer exists. Unlike for Ref::As, T need only be
// declared, not defined.
template <class T> Ref<T> ModuleAs(Ref<IModule> module)
{
    const Ref<Component> component = module.As<Component>();
    void* address = component ? Type::Of<T>().AddressIn(*component) : nullptr;
    return address ? Ref<T>::FromParts(static_cast<T*>(address), module.Id()) : nullptr;
}

// A member of a screen that refers to a shared module. SceneManager fills it before the screen initializes. T need only
// be declared, not defined.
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
    // Returns the fields in the order in which their modules are loaded: first those that the module's own class
    // declares, then those of its base classes.
    static std::vector<ModuleFieldBase*> GetModuleFields(const IModule& module);
};

} // namespace Orvel::Scene

using Orvel::Scene::ModuleField;
