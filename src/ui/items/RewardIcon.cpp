#include "ui/items/RewardIcon.h"

#include "assets/sound/SoundPlayer.h"
#include "master/profile/ProfileMasters.h"

REGISTER_COMPONENT(RewardIcon);

using Shared::Objects::Card;

Task<> RewardIcon::SetIconAsync(const Shared::Objects::Reward& reward, bool showPerfectCard, bool hideStockNum)
{
    _stockIcon->OnClick().RemoveAll();
    _showsCard = reward.Category == RewardCategory::Card;
    _cardIcon->SetActive(_showsCard);
    _stockIcon->SetActive(!_showsCard);

    if (_showsCard) {
        const auto card = showPerfectCard ? Card::CreatePerfectCard(reward.Id, CardIllustType::MaxLimitBreak)
                                          : std::make_shared<Card>(Card{.Id = reward.Id});
        return _cardIcon->SetDataAsync(card, {.ShowParameter = false});
    }

    if (reward.Category == RewardCategory::Stock && reward.Num >= 1 && !hideStockNum)
        _stockIcon->SetNumText(reward.Num);
    else
        _stockIcon->HideNumText();

    if (reward.Category == RewardCategory::Stamp) {
        _stockIcon->OnClick().Add(this, [id = reward.Id] {
            if (const StampMaster* stamp = StampMaster::GetOrDefault(id))
                SoundPlayer::PlayStamp(stamp);
        });
    }
    return _stockIcon->SetIconAsync(reward.Id, true, reward.Category);
}

Event<>& RewardIcon::OnClick()
{
    return _showsCard ? _cardIcon->OnClick() : _stockIcon->OnClick();
}
