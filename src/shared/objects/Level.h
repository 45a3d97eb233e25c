#pragma once

#include <functional>

#include "core/Record.h"

namespace Shared::Objects {

// The level of a player, unit, card, skill or parameter.
struct Level {
    int Value = 0;
    int Exp = 0; // all experience gathered so far

    bool operator==(const Level&) const = default;

    static const RecordTable<Level>& Describe();
};

} // namespace Shared::Objects

// A function that returns the total experience that a level needs, or nothing when there is no such level.
using LevelToExp = std::function<std::optional<int>(int level)>;
