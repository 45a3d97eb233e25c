#pragma once

#include "core/FunctionRef.h"
#include "shared/objects/Level.h"

// What a gauge of experience shows at one level.
struct ExpGaugeModel {
    ExpGaugeModel(Shared::Objects::Level level, const LevelToExp& levelToExp);

    // The level and the part of the way to the next one; at the last level only the level.
    float LevelAndProgress() const { return static_cast<float>(Level.Value) + (IsMaxLevel ? 0 : Progress); }

    Shared::Objects::Level Level;
    bool IsMaxLevel = true;
    float Progress = 1;
};

// A gauge before and after a gain.
struct ExpDiffModel {
    ExpDiffModel(Shared::Objects::Level before, Shared::Objects::Level after, const LevelToExp& levelToExp)
        : Before(before, levelToExp), After(after, levelToExp)
    {
    }

    int GetExp() const { return After.Level.Exp - Before.Level.Exp; }
    float Lerp(FunctionRef<float(const ExpGaugeModel&)> getter, float t) const;

    ExpGaugeModel Before;
    ExpGaugeModel After;
};
