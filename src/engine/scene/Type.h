#pragma once

#include "engine/base/Ref.h"

#include <any>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

namespace Engine {

class Component;

namespace Detail {

struct TypeInfo;

// One variable for each type, also for those that are merely declared. It is filled at first use.
template <class T> constinit inline TypeInfo* typeInfoOf = nullptr;
TypeInfo* ResolveTypeInfo(TypeInfo*& variable, const char* signature);

} // namespace Detail

// A registered class of components, or an interface of them, as a value. An empty one stands for no type.
class Type {
public:
    Type() = default;

    // T need only be declared.
    template <class T> static Type Of()
    {
        return Type(Detail::ResolveTypeInfo(Detail::typeInfoOf<T>, Detail::SignatureNaming<T>()));
    }

    // By simple or full name; empty when there is none.
    static Type Named(std::string_view name);

    // The class of the object itself; empty when that is not registered.
    static Type Of(const Component& component);

    // All that are registered, by name.
    static std::vector<Type> All();

    explicit operator bool() const { return _info; }
    bool IsRegistered() const;

    // Without and with its namespaces, as the registration spells them.
    const std::string& Name() const;
    const std::string& FullName() const;

    // True also for the type itself.
    bool DerivesFrom(Type base) const;
    template <class Base> bool DerivesFrom() const { return DerivesFrom(Of<Base>()); }

    // Components update by it, lower first. Its own, else that of a base, else 0.
    int Order() const;

    // The mark of that kind: its own, else the nearest base's, else null.
    template <class Mark> const Mark* FindMark() const { return std::any_cast<Mark>(FindMark(typeid(Mark))); }
    template <class Mark> bool HasMark() const { return FindMark(typeid(Mark)); }

    // False for interfaces and abstract classes. Node::Add(Type) is the usual way to make one.
    bool CanCreate() const;
    std::unique_ptr<Component> Create() const;

    // Where the component's part of this type lies; null when it is none. Throws unless this type is registered.
    void* AddressIn(Component& component) const;
    bool Matches(Component& component) const { return AddressIn(component); }

    bool operator==(const Type&) const = default;
    std::size_t Hash() const { return reinterpret_cast<std::size_t>(_info); }
    friend bool operator<(Type left, Type right) { return left.FullName() < right.FullName(); }

private:
    friend class TypeRegistration;

    explicit Type(Detail::TypeInfo* info) : _info(info) {}
    const std::any* FindMark(const std::type_info& kind) const;

    Detail::TypeInfo* _info = nullptr;
};

// What REGISTER_COMPONENT gives; more can be said about the type by going on with a dot.
class TypeRegistration {
public:
    template <class T, class... Bases> static TypeRegistration Of(const char* spelling)
    {
        static_assert((std::is_base_of_v<Bases, T> && ...), "What follows the type must be bases of it.");
        Component* (*create)() = nullptr;
        if constexpr (std::is_base_of_v<Component, T> && std::is_default_constructible_v<T>)
            create = []() -> Component* { return new T; };
        const auto cast = [](Component* component) -> void* { return dynamic_cast<T*>(component); };
        return TypeRegistration(Type::Of<T>(), spelling, typeid(T), {Type::Of<Bases>()...}, create, cast);
    }

    // For tests: from now on no name leads to the type that has this one, if there is any.
    static void Hide(std::string_view name);

    // Another simple name than the last word of the spelling, for a class whose name another namespace has too.
    TypeRegistration Named(const char* name) const;
    TypeRegistration Order(int order) const;

    // Any value will do; derived types inherit it, unless they carry one of the same kind.
    template <class Kind> TypeRegistration Mark(Kind mark = {}) const { return AddMark(std::move(mark)); }

private:
    TypeRegistration(Type type, std::string_view spelling, const std::type_info& compilerType,
                     std::initializer_list<Type> bases, Component* (*create)(), void* (*cast)(Component*));
    TypeRegistration AddMark(std::any mark) const;

    Detail::TypeInfo* _info;
};

} // namespace Engine

template <> struct std::hash<Engine::Type> {
    std::size_t operator()(Engine::Type type) const noexcept { return type.Hash(); }
};

#define ENGINE_JOIN_EXPANDED(left, right) left##right
#define ENGINE_JOIN(left, right) ENGINE_JOIN_EXPANDED(left, right)

// One line in the source file of each component that layouts make or fields ask for: the class, then those of its
// bases that somebody asks about or that carry marks. Abstract classes and interfaces register in the same way.
//
//     REGISTER_COMPONENT(CardIcon);
//     REGISTER_COMPONENT(GachaTopPresenter, FadeModuleBase).Mark(BGMAttribute{"bgm_gachatop"});
//     REGISTER_COMPONENT(SongClock).Order(-100);
#define REGISTER_COMPONENT(Class, ...)                                                                                 \
    [[maybe_unused]] static const ::Engine::TypeRegistration ENGINE_JOIN(typeRegistration, __LINE__) =                 \
        ::Engine::TypeRegistration::Of<Class __VA_OPT__(, ) __VA_ARGS__>(#Class)
