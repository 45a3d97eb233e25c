#include "live/rules/SkillParameter.h"

#include "master/cards/CardMaster.h"
#include "master/cards/SkillMaster.h"
#include "shared/helpers/CommonTexts.h"

SkillParameter::SkillParameter(const Shared::Objects::Card& card)
{
    const SkillMaster* skill = card.Master()->SkillParameter();
    const int level = card.SkillLevel.Value;
    const int topLevel = card.Master()->MaxSkillExpMaster()->Level;
    RecoveryValue = skill->GetRecoveryValue(level, topLevel);
    Seconds = skill->GetSeconds(level, topLevel);
    ComboSupportCount = skill->ComboSupportCount;
    ScoreUpRate = skill->ScoreUpRate;
    PerfectScoreUpRate = skill->PerfectScoreUpRate;

    using enum CommonTextType;
    const std::pair<CommonTextType, int> effects[]{
        {RecoverTensionDescription, RecoveryValue},
        {ComboSupportCountDescription, ComboSupportCount},
        {ScoreUpDescription, ScoreUpRate},
        {PerfectScoreUpDescription, PerfectScoreUpRate},
    };
    for (const auto [text, value] : effects) {
        if (value > 0)
            Description += (Description.empty() ? "" : "\n") + Format(text, value, Seconds);
    }
}
