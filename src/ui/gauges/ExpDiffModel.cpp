#include "ui/gauges/ExpDiffModel.h"

#include "core/Numbers.h"

ExpGaugeModel::ExpGaugeModel(Shared::Objects::Level level, const LevelToExp& levelToExp) : Level(level)
{
    const std::optional<int> next = levelToExp(level.Value + 1);
    if (!next)
        return;
    IsMaxLevel = false;
    ExpToNextLevel = *next - level.Exp;
    Progress = InverseLerp(static_cast<float>(levelToExp(level.Value).value()), static_cast<float>(*next),
                           static_cast<float>(level.Exp));
}

ExpDiffModel::ExpDiffModel(Shared::Objects::Level before, Shared::Objects::Level after, LevelToExp levelToExp)
    : Before(before, levelToExp), After(after, levelToExp), _levelToExp(std::move(levelToExp))
{
}

float ExpDiffModel::Lerp(FunctionRef<float(const ExpGaugeModel&)> getter, float t) const
{
    return Engine::Lerp(getter(Before), getter(After), t);
}

// Calculates in double, because a float is not precise enough for large totals.
int ExpDiffModel::LerpExp(float t) const
{
    return Truncate(std::lerp(double(Before.Level.Exp), double(After.Level.Exp), double(Clamp01(t))));
}

int ExpDiffModel::LerpExpToNextLevel(float t) const
{
    const int exp = LerpExp(t);
    for (int level = Before.Level.Value; level <= After.Level.Value + 1; ++level) {
        if (const std::optional<int> border = _levelToExp(level); border > exp)
            return *border - exp;
    }
    return 0;
}
