#include "engine/scene/Type.h"

#include "engine/scene/Component.h"

#include <algorithm>
#include <map>
#include <optional>
#include <stdexcept>
#include <typeindex>
#include <unordered_map>

namespace Engine {

struct Detail::TypeInfo {
    std::string name;
    std::string fullName;
    std::vector<Type> bases;
    std::vector<std::any> marks;
    std::optional<int> order;
    Component* (*create)() = nullptr;
    void* (*cast)(Component*) = nullptr;
};

namespace {

using Detail::TypeInfo;

struct Registry {
    std::vector<TypeInfo*> registered;
    std::unordered_map<std::type_index, TypeInfo*> byCompilerType;
    // Filled when it is first needed, because TypeRegistration::Named() may still change names until then.
    std::map<std::string, TypeInfo*, std::less<>> byName;
};

Registry& TheRegistry()
{
    static auto* registry = new Registry;
    return *registry;
}

const std::map<std::string, TypeInfo*, std::less<>>& TypesByName()
{
    Registry& registry = TheRegistry();
    if (!registry.byName.empty())
        return registry.byName;
    std::map<std::string, TypeInfo*, std::less<>> byName;
    for (TypeInfo* info : registry.registered) {
        for (const std::string* name : {&info->name, &info->fullName}) {
            if (byName.emplace(*name, info).first->second != info)
                throw std::logic_error("Two components are registered with the name " + *name);
        }
    }
    return registry.byName = std::move(byName);
}

std::string_view LastWord(std::string_view name)
{
    const auto colon = name.rfind(':', name.find('<'));
    return colon == name.npos ? name : name.substr(colon + 1);
}

const std::string& NoName()
{
    static const std::string none;
    return none;
}

} // namespace

REGISTER_COMPONENT(Component);

TypeInfo* Detail::ResolveTypeInfo(TypeInfo*& variable, const char* signature)
{
    if (!variable) {
        // Until the type is registered, it has the name that the compiler uses. Error messages show it.
        variable = new TypeInfo;
        variable->name = variable->fullName = TypeNameIn(signature);
    }
    return variable;
}

Type Type::Named(std::string_view name)
{
    const auto& types = TypesByName();
    const auto found = types.find(name);
    return found == types.end() ? Type() : Type(found->second);
}

Type Type::Of(const Component& component)
{
    const auto& types = TheRegistry().byCompilerType;
    const auto found = types.find(typeid(component));
    return found == types.end() ? Type() : Type(found->second);
}

std::vector<Type> Type::All()
{
    std::vector<Type> types;
    for (const auto& [name, info] : TypesByName()) {
        if (name == info->name)
            types.push_back(Type(info));
    }
    return types;
}

bool Type::IsRegistered() const
{
    return _info && _info->cast;
}

const std::string& Type::Name() const
{
    return _info ? _info->name : NoName();
}

const std::string& Type::FullName() const
{
    return _info ? _info->fullName : NoName();
}

bool Type::DerivesFrom(Type base) const
{
    if (!_info)
        return false;
    return *this == base || std::ranges::any_of(_info->bases, [base](Type own) { return own.DerivesFrom(base); });
}

int Type::Order() const
{
    if (!_info)
        return 0;
    if (_info->order)
        return *_info->order;
    for (const Type base : _info->bases) {
        if (const int order = base.Order())
            return order;
    }
    return 0;
}

const std::any* Type::FindMark(const std::type_info& kind) const
{
    if (!_info)
        return nullptr;
    for (const std::any& mark : _info->marks) {
        if (mark.type() == kind)
            return &mark;
    }
    for (const Type base : _info->bases) {
        if (const std::any* mark = base.FindMark(kind))
            return mark;
    }
    return nullptr;
}

bool Type::CanCreate() const
{
    return _info && _info->create;
}

std::unique_ptr<Component> Type::Create() const
{
    if (!CanCreate())
        throw std::logic_error("The component '" + Name() + "' cannot be created, because it is only a base class");
    return std::unique_ptr<Component>(_info->create());
}

void* Type::AddressIn(Component& component) const
{
    if (!IsRegistered())
        throw std::logic_error("The component '" + Name()
                               + "' must be registered with REGISTER_COMPONENT in its source file");
    return _info->cast(&component);
}

TypeRegistration::TypeRegistration(Type type, std::string_view spelling, const std::type_info& compilerType,
                                   std::initializer_list<Type> bases, Component* (*create)(), void* (*cast)(Component*))
    : _info(type._info)
{
    if (type.IsRegistered())
        throw std::logic_error("The component " + std::string(spelling) + " is registered twice");
    _info->name = LastWord(spelling);
    _info->fullName = spelling;
    _info->bases = bases;
    _info->create = create;
    _info->cast = cast;

    Registry& registry = TheRegistry();
    registry.registered.push_back(_info);
    registry.byCompilerType.emplace(compilerType, _info);
    registry.byName.clear();
}

void TypeRegistration::Hide(std::string_view name)
{
    Registry& registry = TheRegistry();
    std::erase_if(registry.registered, [name](const TypeInfo* info) { return info->name == name; });
    registry.byName.clear();
}

TypeRegistration TypeRegistration::Named(const char* name) const
{
    if (_info->fullName == _info->name)
        _info->fullName = name;
    _info->name = name;
    TheRegistry().byName.clear();
    return *this;
}

TypeRegistration TypeRegistration::Order(int order) const
{
    _info->order = order;
    return *this;
}

TypeRegistration TypeRegistration::AddMark(std::any mark) const
{
    _info->marks.push_back(std::move(mark));
    return *this;
}

} // namespace Engine
