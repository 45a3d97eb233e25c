#include "live/rules/PassiveSkillData.h"

#include "master/cards/CardMaster.h"
#include "master/cards/RarityMaster.h"
#include "master/cards/SkillMaster.h"
#include "shared/helpers/CommonTexts.h"

using Shared::Objects::Card;

PassiveSkillData::PassiveSkillData(const std::vector<std::shared_ptr<Card>>& cards)
{
    using enum PassiveSkillType;

    std::map<PassiveSkillType, const Card*> strongest;
    const auto valueOf = [&strongest](PassiveSkillType type) {
        return strongest.contains(type) ? strongest[type]->GetPassiveSkillValue() : 0;
    };
    for (const auto& card : cards) {
        const PassiveSkillType type = card->Master()->PassiveSkill()->Type;
        if (card->GetPassiveSkillValue() > valueOf(type))
            strongest[type] = card.get();
        HasFeverSupport |= type == FeverSupport;
    }

    FeverMultiplier = 1 + valueOf(FeverBonus);
    FeverGaugeMultiplier = std::max(0.01f, 1 - valueOf(FeverSupport));
    ScoreMultiplier = 1 + valueOf(ScoreUpWithDamage);
    AssistMultiplier = 1 + valueOf(AutoScoreUp);
    if (strongest.contains(ScoreUpWithDamage))
        DamageMultiplier = 1 + strongest[ScoreUpWithDamage]->Master()->PassiveSkill()->SubValue;

    for (const auto [type, card] : strongest) {
        Text += fmt::format("{}{}{}　Lv.{}", Text.empty() ? "" : "\n", EnumText(type), card->Master()->Rarity()->Text(),
                            card->PassiveSkillLevel());
    }
    if (Text.empty())
        Text = GetText(CommonTextType::None);
}
