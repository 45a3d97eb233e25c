#pragma once

#include "engine/base/Ref.h"
#include "engine/scene/Field.h"

#include <vector>

namespace Engine {

// Marks a wired field that a layout may leave empty.
inline constexpr struct OptionalMark {
} Optional;

namespace Detail {

class WiredField : public Field {
public:
    bool TakesNodes() const final { return true; }
    Type WantedType() const final { return _wantedType; }
    bool IsOptional() const { return _isOptional; }

protected:
    struct Target {
        void* address;
        Identity id;
    };

    WiredField(FieldHolder* holder, const char* name, Type wantedType, bool isOptional);

    template <class T> static Type TypeToWant() { return std::is_same_v<T, Node> ? Type() : Type::Of<T>(); }

    template <class T> Ref<T> RefIn(Node& node, int index) const
    {
        const Target target = TargetIn(node, index);
        return Ref<T>::FromParts(static_cast<T*>(target.address), target.id);
    }

private:
    Target TargetIn(Node& node, int index) const;

    Type _wantedType;
    bool _isOptional;
};

} // namespace Detail

// A reference that the layout fills. An element with id="_title" fills the field of that name with its component T, or
// with the node itself for a Wired<Node>. T may be an incomplete type here, but must be registered.
template <class T> class Wired final : public Detail::WiredField, public Ref<T> {
public:
    Wired(FieldHolder* holder, const char* name) : WiredField(holder, name, TypeToWant<T>(), false) {}
    Wired(FieldHolder* holder, const char* name, OptionalMark) : WiredField(holder, name, TypeToWant<T>(), true) {}

    Wired& operator=(Ref<T> target)
    {
        Ref<T>::operator=(target);
        return *this;
    }
    Wired& operator=(const Wired& other) { return *this = static_cast<const Ref<T>&>(other); }

    void Fill(Node& node, int index = NoIndex) override { *this = RefIn<T>(node, index); }
    bool IsMissing() const override { return !IsOptional() && this->Id() == 0; }
};

// A list of references that the layout fills. An index outside the list throws. Usually written as Wired<T[]>, but the
// compiler refuses that when T is abstract.
template <class T> class WiredList : public Detail::WiredField, public std::vector<Ref<T>> {
public:
    WiredList(FieldHolder* holder, const char* name) : WiredField(holder, name, TypeToWant<T>(), false) {}
    WiredList(FieldHolder* holder, const char* name, OptionalMark) : WiredField(holder, name, TypeToWant<T>(), true) {}

    WiredList& operator=(std::vector<Ref<T>> targets)
    {
        std::vector<Ref<T>>::operator=(std::move(targets));
        return *this;
    }

    Ref<T>& operator[](std::size_t index) { return this->at(index); }
    const Ref<T>& operator[](std::size_t index) const { return this->at(index); }
    int Count() const { return static_cast<int>(this->size()); }

    bool IsList() const override { return true; }
    bool IsMissing() const override { return !IsOptional() && this->empty(); }

    void Fill(Node& node, int index = NoIndex) override
    {
        const Ref<T> target = RefIn<T>(node, index);
        const int place = index == NoIndex ? Count() : index;
        if (place >= Count())
            this->resize(place + 1);
        this->at(place) = target;
    }
};

template <class T> class Wired<T[]> final : public WiredList<T> {
public:
    using WiredList<T>::WiredList;
    using WiredList<T>::operator=;
};

} // namespace Engine
