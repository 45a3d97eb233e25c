#include "ui/gauges/ExpDiffModel.h"

#include "core/Numbers.h"

ExpGaugeModel::ExpGaugeModel(Shared::Objects::Level level, const LevelToExp& levelToExp) : Level(level)
{
    const std::optional<int> next = levelToExp(level.Value + 1);
    if (!next)
        return;
    IsMaxLevel = false;
    Progress = InverseLerp(static_cast<float>(levelToExp(level.Value).value()), static_cast<float>(*next),
                           static_cast<float>(level.Exp));
}

float ExpDiffModel::Lerp(FunctionRef<float(const ExpGaugeModel&)> getter, float t) const
{
    return Engine::Lerp(getter(Before), getter(After), t);
}
