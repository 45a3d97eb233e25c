#include "features/home/loginbonus/LoginBonusCell.h"

#include "framework/extensions/AnimationExtensions.h"
#include "master/missions/LoginBonusMaster.h"
#include "shared/consts/Consts.h"
#include "shared/services/HomeRecords.h"
#include "ui/items/RewardIcon.h"

using Shared::Objects::LoginBonus;
using Shared::Objects::Reward;

REGISTER_COMPONENT(LoginBonusIcon);
REGISTER_COMPONENT(LoginBonusCell);
REGISTER_COMPONENT(LoginBonusRewardGetIcon);

LoginBonusDays::LoginBonusDays(const LoginBonusMaster* bonus)
    : _bonus(bonus), _items(LoginBonusItemMaster::Where([bonus](const LoginBonusItemMaster* item) {
          return item->LoginBonusPrimaryKey == bonus->Id;
      }))
{
    std::ranges::sort(_items, {}, &LoginBonusItemMaster::Sequence);
}

const std::string& LoginBonusDays::Title() const
{
    return _bonus->Title;
}

int LoginBonusDays::SubscriptionId() const
{
    return _bonus->SubscriptionId;
}

Reward LoginBonusDays::RewardOf(int sequence) const
{
    if (_items.empty())
        throw std::out_of_range(fmt::format("Login bonus {} has no days", _bonus->Id));
    const int first = _items.front()->Sequence;
    const int length = _items.back()->Sequence - first + 1;
    const int day = first + ((sequence - first) % length + length) % length;
    const auto item = std::ranges::find(_items, day, &LoginBonusItemMaster::Sequence);
    return (item == _items.end() ? _items.front() : *item)->Rewards().at(0)->ToReward();
}

void LoginBonusIcon::UpdateIcon(const Reward& reward, bool isLock, bool isStamp)
{
    _rewardIcon->SetIconAsync(reward).Forget();
    _lockIcon->SetActive(isLock);
    _stampIcon->SetActive(isStamp);
}

void LoginBonusIcon::PlayStamp()
{
    _stampIcon->SetActive(true);
    _stampIcon->Play();
}

void LoginBonusIcon::Skip()
{
    PlayStamp();
    Orvel::Extensions::AnimationExtensions::Skip(_stampIcon);
}

void LoginBonusCell::Initialize(const LoginBonusDays& days, const LoginBonus& progress)
{
    SetActive(true);
    _title->SetText(days.Title());
    _needAnimate = progress.isGetNow();
    const bool isLock = progress.IsLock();
    const int today = isLock ? progress.BeforeSequence + 1 : progress.TodaySequence;
    for (int index = 0; index < _icons.Count(); ++index)
        _icons[index]->UpdateIcon(days.RewardOf(today + index), isLock, index == 0 && !isLock && !_needAnimate);
    _lockedNote->SetActive(isLock);
    _lockedNote->SetText(
        fmt::format("開通{}就能領取", Shared::Consts::PurchaseConsts::PassName(days.SubscriptionId())));
}

void LoginBonusCell::PlayStamp()
{
    if (_needAnimate)
        _icons[0]->PlayStamp();
}

void LoginBonusCell::Skip()
{
    if (_needAnimate)
        _icons[0]->Skip();
}

void LoginBonusRewardGetIcon::SetData(const Reward& reward)
{
    _rewardIcon->SetIconAsync(reward).Forget();
    SetActive(true);
}

void LoginBonusRewardGetIcon::PlayAnimation()
{
    _animation->Play();
}
