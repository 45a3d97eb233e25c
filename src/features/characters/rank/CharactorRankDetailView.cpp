#include "features/characters/rank/CharactorRankDetailView.h"

#include "engine/layout/Theme.h"
#include "shared/Player.h"
#include "ui/items/RewardIcon.h"

REGISTER_COMPONENT(CharactorRankDetailCell);
REGISTER_COMPONENT(CharactorRankDetailView);

void CharactorRankDetailCell::UpdateData(const CharactorRankDetailModel& milestone)
{
    const bool isAhead = Player::GetCharacterRank(milestone.CharacterId) < milestone.Rank;
    _rankText->SetNumber(milestone.Rank);
    _rankText->SetColor(Theme::ColorOf(isAhead ? "white" : "disabled"));
    _detailText->SetText(milestone.EffectText());

    for (std::size_t index = 0; index < _rewardIcons.size(); ++index) {
        const bool hasReward = index < milestone.Rewards.size();
        _rewardIcons[index]->SetActive(hasReward);
        if (hasReward)
            _rewardIcons[index]->SetIconAsync(milestone.Rewards[index]).Forget();
    }
}
