#include "live/rules/LiveConfig.h"

#include "engine/layout/Layouts.h"

REGISTER_COMPONENT(LiveConfig, DataAsset);

const LiveConfig& LiveConfig::Instance()
{
    static Ref<LiveConfig> instance;
    if (!instance)
        instance = Layouts::LoadData<LiveConfig>("LiveConfig");
    return *instance;
}

Evaluation LiveConfig::GetEvaluation(float gap) const
{
    for (std::size_t grade = 0; grade < _evaluationTimes->size(); ++grade) {
        if (std::abs(gap) <= (*_evaluationTimes)[grade])
            return static_cast<Evaluation>(grade);
    }
    return Evaluation::Miss;
}
