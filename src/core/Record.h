#pragma once

// What the header of a record needs. A record is a struct that declares its table:
//
//     struct Present : Reward {
//         std::int64_t Id = 0;
//         std::shared_ptr<Card> Sample;
//         OrderedMap<int, Date> Claimed;
//
//         static const RecordTable<Present>& Describe();
//     };
//
// Its source file fills the table: see core/RecordTable.h. Members may be bool, integers, enumerations, float, double,
// std::string, Bytes, Date and records; and, of any of these, std::optional, std::shared_ptr (nil is null),
// std::vector, OrderedSet, OrderedMap, std::pair, std::tuple and std::array. core/Serializer.h and core/Json.h write
// and read them.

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
