#pragma once

#include <bit>
#include <initializer_list>
#include <string_view>
#include <typeinfo>

#include "core/Codec.h"

namespace Engine {

// Describes the members of a record for code that does not know the record's own type, such as the JSON reader.
class RecordDescription {
public:
    struct Member {
        int Key;
        const char* Name;
        std::ptrdiff_t Offset;
        const Codec* Type;
        const char* ForeignTable; // the master table whose keys this member holds, or null

        void* In(void* record) const { return static_cast<std::byte*>(record) + Offset; }
        const void* In(const void* record) const { return static_cast<const std::byte*>(record) + Offset; }
    };

    const char* Name() const { return _name; }
    // The members of the base record, and then those of this record, in the order in which Describe() lists them.
    std::span<const Member> Members() const { return _members; }
    // The highest key plus one.
    int KeyCount() const { return static_cast<int>(_placeOfKey.size()); }
    const Member* Find(std::size_t key) const;
    const Member* Find(std::string_view name) const;

    void BeforeWrite(const void* record) const;
    void AfterRead(void* record) const;

protected:
    static constexpr int NextKey = -1;

    // One entry of a RecordTable: the record's name, its base record, or one member. For the name, only `Content.Name`
    // is set.
    struct Line {
        Member Content;
        const RecordDescription* Base = nullptr;
    };

    RecordDescription();
    ~RecordDescription();
    void Add(const Line& line);

    void (*_beforeWrite)(void* record) = nullptr;
    void (*_afterRead)(void* record) = nullptr;

private:
    void Add(Member member);

    const char* _name = "";
    std::vector<Member> _members;
    std::vector<int> _placeOfKey;
};

template <class Base> struct BaseRecord {};

// Lists the members of a record. It is written once, in the record's source file:
//
//     const RecordTable<Present>& Present::Describe()
//     {
//         static const RecordTable<Present> table{
//             "Present",
//             BaseRecord<Reward>(),
//             {3, "Id", &Present::Id},
//             {5, "StockPrimaryKey", &Present::StockPrimaryKey, "StockMaster"},
//         };
//         return table;
//     }
//
// The number is the key by which MessagePack stores the member. Records that are only stored as JSON leave it out:
// {"Volume", &Option::Volume}. "StockMaster" is the master table whose keys this member holds. When a record has a
// public member function OnBeforeSerialize() or OnAfterDeserialize(), it is called before the record is written, or
// after it was read.
template <class Record> class RecordTable : public RecordDescription {
public:
    struct Entry : Line {
        Entry(const char* recordName) : Line{{0, recordName, 0, nullptr, nullptr}} {}

        template <class Base>
        Entry(BaseRecord<Base>)
            : Line{{0, nullptr, OffsetOf(std::bit_cast<char Base::*>(std::ptrdiff_t{0})), nullptr, nullptr},
                   &Base::Describe()}
        {
        }

        template <class T, class Holder>
        Entry(int key, const char* name, T Holder::* member, const char* foreignTable = nullptr)
            : Line{{key, name, OffsetOf(member), &CodecOf<T>(), foreignTable}}
        {
        }

        template <class T, class Holder> Entry(const char* name, T Holder::* member) : Entry(NextKey, name, member) {}
    };

    RecordTable(std::initializer_list<Entry> entries)
    {
        for (const Entry& entry : entries)
            Add(entry);
        if constexpr (requires(Record& record) { record.OnBeforeSerialize(); })
            _beforeWrite = [](void* record) { static_cast<Record*>(record)->OnBeforeSerialize(); };
        if constexpr (requires(Record& record) { record.OnAfterDeserialize(); })
            _afterRead = [](void* record) { static_cast<Record*>(record)->OnAfterDeserialize(); };
    }

private:
    // In this ABI, a pointer to a data member is the member's offset. When it is converted from the base to the record,
    // the offset of the base inside the record is added.
    template <class T, class Holder> static std::ptrdiff_t OffsetOf(T Holder::* member)
    {
        return std::bit_cast<std::ptrdiff_t>(static_cast<T Record::*>(member));
    }
};

// Describes a pointer that may hold one of several types of record.
class UnionDescription {
public:
    struct Case {
        int Key;
        const Codec* Type;
        void* (*Create)(void* pointer);
        // Returns the record that the std::shared_ptr at `pointer` holds, or null if it is not exactly of this type.
        const void* (*Content)(const void* pointer);
    };

    const char* Name() const { return _name; }
    const Case* Find(std::int64_t key) const;
    // `pointer` is the address of a std::shared_ptr to a record. Returns null when the std::shared_ptr is empty, or
    // when the table does not contain the type of the record.
    const Case* CaseOf(const void* pointer) const;

protected:
    const char* _name = "";
    std::vector<Case> _cases;
};

template <class Record> struct UnionCase {};

// Lists the types of record that a std::shared_ptr<Base> may hold, each with the number that stands for it in stored
// data. The base needs a virtual destructor, and declares "static const UnionTable<Base>& DescribeUnion();". Its source
// file defines the table:
//
//     static const UnionTable<Shape> table{
//         "Shape",
//         {0, UnionCase<Circle>()},
//         {1, UnionCase<Square>()},
//     };
template <class Base> class UnionTable : public UnionDescription {
public:
    struct Entry {
        Entry(const char* name) : Name(name) {}

        template <class Record>
        Entry(int key, UnionCase<Record>) : Content{key, &CodecOf<Record>(), &Create<Record>, &ContentOf<Record>}
        {
        }

        const char* Name = nullptr;
        Case Content{};
    };

    UnionTable(std::initializer_list<Entry> entries)
    {
        static_assert(std::is_polymorphic_v<Base>);
        for (const Entry& entry : entries) {
            if (entry.Name)
                _name = entry.Name;
            else
                _cases.push_back(entry.Content);
        }
    }

private:
    template <class Record> static void* Create(void* pointer)
    {
        auto record = std::make_shared<Record>();
        *static_cast<std::shared_ptr<Base>*>(pointer) = record;
        return record.get();
    }

    template <class Record> static const void* ContentOf(const void* pointer)
    {
        const Base* record = static_cast<const std::shared_ptr<Base>*>(pointer)->get();
        return record && typeid(*record) == typeid(Record) ? static_cast<const Record*>(record) : nullptr;
    }
};

} // namespace Engine
