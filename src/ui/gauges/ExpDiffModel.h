#pragma once

#include "core/FunctionRef.h"
#include "shared/objects/Level.h"

// What an experience gauge shows: a level, and the progress towards the next one.
struct ExpGaugeModel {
    ExpGaugeModel(Shared::Objects::Level level, const LevelToExp& levelToExp);

    // The level plus the progress towards the next one, such as 5.25. At the highest level, only the level.
    float LevelAndProgress() const { return static_cast<float>(Level.Value) + (IsMaxLevel ? 0 : Progress); }

    Shared::Objects::Level Level;
    bool IsMaxLevel = true;
    float Progress = 1;
    int ExpToNextLevel = 0;
};

// An experience gauge before and after a gain. To animate the gain, the functions with a parameter `t` return the
// values in between: 0 is before the gain, 1 after it.
class ExpDiffModel {
public:
    ExpDiffModel(Shared::Objects::Level before, Shared::Objects::Level after, LevelToExp levelToExp);
    // Use this constructor when the gain is not known yet. `After` is the same as `Before`, until UpdateLevel() sets
    // the level after the gain.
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
    // The experience that is missing for the next level. 0 at the highest level.
    int LerpExpToNextLevel(float t) const;

    ExpGaugeModel Before;
    ExpGaugeModel After;

private:
    LevelToExp _levelToExp;
};
