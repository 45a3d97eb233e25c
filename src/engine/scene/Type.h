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

// One variable for each type T. ResolveTypeInfo() sets the variable when the type is first used. T may be an incomplete
// type.
template <class T> constinit inline TypeInfo* typeInfoOf = nullptr;
TypeInfo* ResolveTypeInfo(TypeInfo*& variable, const char* signature);

} // namespace Detail

// Stands for a class of components, or for an interface that components implement. An empty Type stands for no class.
class Type {
public:
    Type() = default;

    // T may be an incomplete type.
    template <class T> static Type Of()
    {
        return Type(Detail::ResolveTypeInfo(Detail::typeInfoOf<T>, Detail::SignatureNaming<T>()));
    }

    // Finds a registered type by its name, with or without namespaces. Empty when there is none.
    static Type Named(std::string_view name);

    // The class of the component itself, not one of its bases. Empty when this class is not registered.
    static Type Of(const Component& component);

    // All registered types, sorted by name.
    static std::vector<Type> All();

    explicit operator bool() const { return _info; }
    bool IsRegistered() const;

    // The name without and with namespaces, as it is written in the registration.
    const std::string& Name() const;
    const std::string& FullName() const;

    // True also for the type itself.
    bool DerivesFrom(Type base) const;
    template <class Base> bool DerivesFrom() const { return DerivesFrom(Of<Base>()); }

    // Components of a type with a lower order are updated first. A type without an order of its own has that of a base,
    // or else 0.
    int Order() const;

    // A mark is a value that the registration has attached to a type. Finds the mark of this kind on the type itself,
    // or else on its bases. Null when there is none.
    template <class Mark> const Mark* FindMark() const { return std::any_cast<Mark>(FindMark(typeid(Mark))); }
    template <class Mark> bool HasMark() const { return FindMark(typeid(Mark)); }

    // False for interfaces and abstract classes. To add a new component to a node, Node::Add(Type) is simpler than
    // Create().
    bool CanCreate() const;
    std::unique_ptr<Component> Create() const;

    // Converts the component to a pointer to this type. Null when it is not of this type. Throws when the type is not
    // registered.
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

// The result of REGISTER_COMPONENT. Its functions add details to the type, as in
// REGISTER_COMPONENT(SongClock).Order(-100).
class TypeRegistration {
public:
    template <class T, class... Bases> static TypeRegistration Of(const char* spelling)
    {
        static_assert((std::is_base_of_v<Bases, T> && ...),
                      "REGISTER_COMPONENT takes a type, and after it only its base classes.");
        Component* (*create)() = nullptr;
        if constexpr (std::is_base_of_v<Component, T> && std::is_default_constructible_v<T>)
            create = []() -> Component* { return new T; };
        const auto cast = [](Component* component) -> void* { return dynamic_cast<T*>(component); };
        return TypeRegistration(Type::Of<T>(), spelling, typeid(T), {Type::Of<Bases>()...}, create, cast);
    }

    // For tests: removes the type with this name from Type::Named() and Type::All().
    static void Hide(std::string_view name);

    // Replaces the short name, which otherwise is the class's name without namespaces. For a class whose name also
    // occurs in another namespace.
    TypeRegistration Named(const char* name) const;
    TypeRegistration Order(int order) const;

    // Attaches a mark: a value of any C++ type, which code can later look up for this component type. Derived types
    // inherit the mark, unless they have a mark of the same C++ type.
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

// Registers a component. This line belongs in the source file of every component that layouts create, or to which
// fields refer. After the class, list its base classes, but only those that have marks or an order, or that the program
// looks for with Type::DerivesFrom(). Abstract classes and interfaces are registered in the same way.
//
//     REGISTER_COMPONENT(CardIcon);
//     REGISTER_COMPONENT(GachaTopPresenter, FadeModuleBase).Mark(BGMAttribute{"bgm_gachatop"});
//     REGISTER_COMPONENT(SongClock).Order(-100);
#define REGISTER_COMPONENT(Class, ...)                                                                                 \
    [[maybe_unused]] static const ::Engine::TypeRegistration ENGINE_JOIN(typeRegistration, __LINE__) =                 \
        ::Engine::TypeRegistration::Of<Class __VA_OPT__(, ) __VA_ARGS__>(#Class)
