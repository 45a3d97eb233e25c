#include "features/profile/figures/UserRankDetailGridView.h"

#include "master/characters/ExpMasters.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(UserRankDetailGridCell);
REGISTER_COMPONENT(UserRankDetailGridView);

void UserRankDetailGridCell::UpdateData(const UserExpMaster* const& rank)
{
    _rankText->SetNumber(rank->Level);
    _detailText->SetText(
        Format(CommonTextType::FriendLimitAdnSupportMember, rank->MaxFriendCount, rank->DeckSupportCardNum));
    const float brightness = Player::Data->Profile->Level.Value < rank->Level ? 1 : 0.5f;
    const Color color{brightness, brightness, brightness};
    _rankText->SetColor(color);
    _labelImage->SetColor(color);
}
