#pragma once

#include <array>
#include <concepts>
#include <cstddef>
#include <span>
#include <type_traits>

#include "core/FunctionRef.h"
#include "core/Record.h"

namespace Engine {

class RecordDescription;
class UnionDescription;

// Describes a type of value: its kind, and how to reach its parts. Because of these descriptions, a format such as JSON
// needs only one reader and one writer for all types, and neither of them is a template. CodecOf<T>() is the
// description of the type T.
struct Codec {
    enum class Kind {
        Nil,
        Bool,
        Integer,
        Enum,
        Float,
        Double,
        Text,
        Bytes,
        Date,
        Nullable,
        List,
        Map,
        Tuple,
        Record,
        Union
    };

    struct TupleItem {
        const Codec* Type;
        void* (*Of)(void* tuple);
    };

    // `key` is null for the elements of a list.
    using Visitor = FunctionRef<void(const void* key, const void* element)>;
    using Filler = FunctionRef<void(void* key, void* element)>;

    Kind Is;

    // Only for integers and enumerations:
    std::uint8_t Size = 0;
    bool IsSigned = false;
    const EnumTable& (*Names)() = nullptr; // null for an enumeration without a table

    // `Key` is only for maps, `Element` for nullables, lists and maps, and `Clear` for nullables, lists, maps and
    // unions.
    const Codec* Key = nullptr;
    const Codec* Element = nullptr;
    void (*Clear)(void* value) = nullptr;

    // Only for nullables:
    const void* (*Content)(const void* nullable) = nullptr; // returns null when the nullable is empty
    void* (*Create)(void* nullable) = nullptr;

    // Only for lists and maps:
    std::size_t (*Count)(const void* container) = nullptr;
    void (*Visit)(const void* container, Visitor visit) = nullptr;
    bool (*Add)(void* container, Filler fill) = nullptr; // false when the map already has the key

    // Only for tuples. When `AnyLength` is true, the data may contain fewer or more items than `Items`. It is true only
    // for the arguments of a server call.
    std::span<const TupleItem> Items = {};
    bool AnyLength = false;

    const RecordDescription& (*Record)() = nullptr;
    const UnionDescription& (*Union)() = nullptr;

    // Reads the integer or enumeration to which `value` points. An unsigned number from 2^63 on becomes the negative
    // number with the same bits.
    std::int64_t GetInteger(const void* value) const;
    // When the number does not fit the type, SetInteger() and SetUnsigned() return false and change nothing.
    bool SetInteger(void* value, std::int64_t number) const;
    bool SetUnsigned(void* value, std::uint64_t number) const;

    // Makes the value zero, empty or null. In a record, every member in the record's table becomes zero, even if the
    // constructor sets it to something else.
    void SetZero(void* value) const;
};

// Stands for the arguments of a server call that takes none, and for the result of a call that returns nothing.
struct Nil {
    bool operator==(const Nil&) const = default;
};

// The arguments of a server call that takes two or more.
template <class... Types> struct Arguments {
    std::tuple<Types...> Values;
};

namespace Codecs {

template <class T> constexpr Codec Make();
template <class T> inline constexpr Codec Of = Make<T>();

template <class T> T& As(void* value)
{
    return *static_cast<T*>(value);
}

template <class T> const T& As(const void* value)
{
    return *static_cast<const T*>(value);
}

template <class T, template <class...> class Template> inline constexpr bool IsA = false;
template <template <class...> class Template, class... Types>
inline constexpr bool IsA<Template<Types...>, Template> = true;

template <class T>
concept UnionPointer = IsA<T, std::shared_ptr> && requires {
    { T::element_type::DescribeUnion() } -> std::same_as<const UnionTable<typename T::element_type>&>;
};

// Casts a RecordTable to its base RecordDescription, or a UnionTable to its base UnionDescription. A static_cast does
// not compile where the tables are only declared.
template <class Description, class Table> const Description& Erase(const Table& table)
{
    return reinterpret_cast<const Description&>(table);
}

template <class T> constexpr Codec ForInteger(Codec::Kind kind)
{
    return {.Is = kind, .Size = sizeof(T), .IsSigned = std::is_signed_v<T>};
}

template <class T> constexpr Codec ForEnum()
{
    Codec codec = ForInteger<std::underlying_type_t<T>>(Codec::Kind::Enum);
    if constexpr (DescribedEnum<T>)
        codec.Names = []() -> const EnumTable& { return DescribeEnum(T{}); };
    return codec;
}

template <class T, class Element> constexpr Codec ForNullable()
{
    return {
        .Is = Codec::Kind::Nullable,
        .Element = &Of<Element>,
        .Clear = [](void* value) { As<T>(value).reset(); },
        .Content = [](const void* value) -> const void* { return As<T>(value) ? &*As<T>(value) : nullptr; },
        .Create = [](void* value) -> void* {
            if constexpr (IsA<T, std::optional>)
                return &As<T>(value).emplace();
            else
                return (As<T>(value) = std::make_shared<Element>()).get();
        },
    };
}

template <class T> constexpr Codec ForList()
{
    using Element = typename T::value_type;
    return {
        .Is = Codec::Kind::List,
        .Element = &Of<Element>,
        .Clear = [](void* value) { As<T>(value).clear(); },
        .Count = [](const void* value) { return As<T>(value).size(); },
        .Visit =
            [](const void* value, Codec::Visitor visit) {
                for (const Element& element : As<T>(value))
                    visit(nullptr, &element);
            },
        .Add =
            [](void* value, Codec::Filler fill) {
                Element element = Element();
                fill(nullptr, &element);
                if constexpr (IsA<T, std::vector>)
                    As<T>(value).push_back(std::move(element));
                else
                    As<T>(value).insert(std::move(element));
                return true;
            },
    };
}

template <class T> constexpr Codec ForMap()
{
    using Key = typename T::key_type;
    using Element = typename T::mapped_type;
    return {
        .Is = Codec::Kind::Map,
        .Key = &Of<Key>,
        .Element = &Of<Element>,
        .Clear = [](void* value) { As<T>(value).clear(); },
        .Count = [](const void* value) { return As<T>(value).size(); },
        .Visit =
            [](const void* value, Codec::Visitor visit) {
                for (const auto& [key, element] : As<T>(value))
                    visit(&key, &element);
            },
        .Add =
            [](void* value, Codec::Filler fill) {
                Key key = Key();
                Element element = Element();
                fill(&key, &element);
                return As<T>(value).try_emplace(std::move(key), std::move(element)).second;
            },
    };
}

template <class T> auto& TupleIn(void* value)
{
    if constexpr (IsA<T, Arguments>)
        return As<T>(value).Values;
    else
        return As<T>(value);
}

template <class T, class Tuple = std::remove_cvref_t<decltype(TupleIn<T>(nullptr))>>
inline constexpr auto TupleItems = []<std::size_t... Index>(std::index_sequence<Index...>) {
    return std::array<Codec::TupleItem, sizeof...(Index)>{
        Codec::TupleItem{&Of<std::tuple_element_t<Index, Tuple>>,
                         [](void* value) -> void* { return &std::get<Index>(TupleIn<T>(value)); }}...};
}(std::make_index_sequence<std::tuple_size_v<Tuple>>());

template <class T> constexpr Codec ForRecord()
{
    static_assert(std::is_same_v<decltype(T::Describe()), const RecordTable<T>&>,
                  "A record must declare its own table: static const RecordTable<T>& Describe()");
    return {
        .Is = Codec::Kind::Record,
        .Record = []() -> const RecordDescription& { return Erase<RecordDescription>(T::Describe()); },
    };
}

template <class T> constexpr Codec ForUnion()
{
    using Base = typename T::element_type;
    return {
        .Is = Codec::Kind::Union,
        .Clear = [](void* value) { As<T>(value).reset(); },
        .Union = []() -> const UnionDescription& { return Erase<UnionDescription>(Base::DescribeUnion()); },
    };
}

template <class T> constexpr Codec Make()
{
    using Kind = Codec::Kind;
    if constexpr (std::is_same_v<T, Nil>)
        return {.Is = Kind::Nil};
    else if constexpr (std::is_same_v<T, bool>)
        return {.Is = Kind::Bool};
    else if constexpr (std::is_integral_v<T>)
        return ForInteger<T>(Kind::Integer);
    else if constexpr (std::is_enum_v<T>)
        return ForEnum<T>();
    else if constexpr (std::is_same_v<T, float>)
        return {.Is = Kind::Float};
    else if constexpr (std::is_same_v<T, double>)
        return {.Is = Kind::Double};
    else if constexpr (std::is_same_v<T, std::string>)
        return {.Is = Kind::Text};
    else if constexpr (std::is_same_v<T, Bytes>)
        return {.Is = Kind::Bytes};
    else if constexpr (std::is_same_v<T, Date>)
        return {.Is = Kind::Date};
    else if constexpr (UnionPointer<T>)
        return ForUnion<T>();
    else if constexpr (IsA<T, std::shared_ptr>)
        return ForNullable<T, std::remove_const_t<typename T::element_type>>();
    else if constexpr (IsA<T, std::optional>)
        return ForNullable<T, typename T::value_type>();
    else if constexpr (IsA<T, Arguments> || requires { std::tuple_size<T>::value; })
        return {.Is = Kind::Tuple, .Items = TupleItems<T>, .AnyLength = IsA<T, Arguments>};
    else if constexpr (requires { typename T::mapped_type; })
        return ForMap<T>();
    else if constexpr (IsA<T, std::vector> || requires { typename T::key_type; })
        return ForList<T>();
    else
        return ForRecord<T>();
}

} // namespace Codecs

template <class T> constexpr const Codec& CodecOf()
{
    return Codecs::Of<T>;
}

} // namespace Engine
