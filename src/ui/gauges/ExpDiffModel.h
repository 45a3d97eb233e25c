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
    int ExpToNextLevel = 0;
};

// A gauge before and after a gain, and at every moment `t` between, from 0 to 1.
class ExpDiffModel {
public:
    ExpDiffModel(Shared::Objects::Level before, Shared::Objects::Level after, LevelToExp levelToExp);
    // Without a gain, until UpdateLevel tells of one.
    ExpDiffModel(Shared::Objects::Level before, LevelToExp levelToExp)
        : ExpDiffModel(before, before, std::move(levelToExp))
    {
    }

    void UpdateLevel(Shared::Objects::Level level) { After = ExpGaugeModel(level, _levelToExp); }

    int GetExp() const { return After.Level.Exp - Before.Level.Exp; }
    std::pair<int, int> Levels() const { return {Before.Level.Value, After.Level.Value}; }
    bool IsLevelUp() const { return Before.Level.Value < After.Level.Value; }

    float Lerp(FunctionRef<float(const ExpGaugeModel&)> getter, float t) const;
    int LerpExp(float t) const;
    // It counts down within each level, and is 0 at the last.
    int LerpExpToNextLevel(float t) const;

    ExpGaugeModel Before;
    ExpGaugeModel After;

private:
    LevelToExp _levelToExp;
};
