#include "ui/items/RewardWithName.h"

#include "core/Format.h"

REGISTER_COMPONENT(RewardWithName);

void RewardWithName::Render(const Shared::Objects::Reward& reward)
{
    _icon->SetIconAsync(reward).Forget();
    _name->SetText(reward.Name());
    _amount->SetText(Format("×{0}", reward.Num));
}
