#pragma once

// Include this in the header of a record. A record is a struct that can be stored and sent. It declares a table of its
// members:
//
//     struct Present : Reward {
//         std::int64_t Id = 0;
//         std::shared_ptr<Card> Sample;
//         OrderedMap<int, Date> Claimed;
//
//         static const RecordTable<Present>& Describe();
//     };
//
// The record's source file fills the table: see core/RecordTable.h. A member may be a bool, an integer, an enumeration,
// a float, a double, a std::string, Bytes, a Date or another record. It may also be a std::optional, std::shared_ptr
// (null is written as nil), std::vector, OrderedSet, OrderedMap, std::pair, std::tuple or std::array of these types.
// core/Serializer.h and core/Json.h write and read records.

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <tuple>
#include <utility>
#include <vector>

#include "core/Bytes.h"
#include "core/Date.h"
#include "core/Enum.h"
#include "core/OrderedMap.h"
#include "core/OrderedSet.h"

namespace Engine {

template <class Record> class RecordTable;
template <class Base> class UnionTable;

} // namespace Engine
