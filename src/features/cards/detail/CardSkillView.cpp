#include "features/cards/detail/CardSkillView.h"

#include "core/Format.h"
#include "live/rules/SkillParameter.h"
#include "master/cards/CardMaster.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(CardSkillView);

using Shared::Objects::Card;

void CardSkillView::SetData(const Card& card)
{
    constexpr int ForEver = -1;
    if (_skillNameText) {
        _skillNameText->SetText(card.Master()->SkillName);
        _skillNameText->PlayAsync(ForEver).Forget();
    }
    if (_skillDescriptionText)
        _skillDescriptionText->SetText(SkillParameter(card).Description);
    if (_passiveSkillDescriptionText)
        _passiveSkillDescriptionText->SetText(PassiveDescriptionOf(card));
}

std::string CardSkillView::PassiveDescriptionOf(const Card& card) const
{
    // Rounds to three decimals, because a float times 100 is seldom exact.
    const auto percent = [](float fraction) { return Format("{0:0.###}", fraction * 100); };
    const PassiveSkillMaster* skill = card.Master()->PassiveSkill();
    std::string strength = percent(card.GetPassiveSkillValue());
    if (_parameterColor->a > 0)
        strength = fmt::format("<color={}>{}</color>", _parameterColor->ToHex(), strength);
    return Format(PassiveSkillDescriptionMaster::Get(skill->Type)->Description, strength, percent(skill->SubValue));
}
