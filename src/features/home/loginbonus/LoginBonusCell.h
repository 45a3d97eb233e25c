#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "shared/objects/Reward.h"

class RewardIcon;
struct LoginBonusItemMaster;
struct LoginBonusMaster;
namespace Shared::Objects {
struct LoginBonus;
}

// The rewards for the days of a login bonus. After the last day, the rewards begin again with the first day.
class LoginBonusDays {
public:
    explicit LoginBonusDays(const LoginBonusMaster* bonus);

    const std::string& Title() const;
    int SubscriptionId() const;
    Shared::Objects::Reward RewardOf(int sequence) const;

private:
    const LoginBonusMaster* _bonus;
    std::vector<const LoginBonusItemMaster*> _items;
};

// One day on the sheet of a login bonus: the reward and the stamp.
class LoginBonusIcon : public Component {
public:
    void UpdateIcon(const Shared::Objects::Reward& reward, bool isLock, bool isStamp);
    void PlayStamp();
    void Skip();

private:
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Node> _lockIcon{this, "_lockIcon"};
    Wired<ClipPlayer> _stampIcon{this, "_stampIcon"};
};

// The sheet of a login bonus. It shows today and the three days after it.
class LoginBonusCell : public Component {
public:
    void Initialize(const LoginBonusDays& days, const Shared::Objects::LoginBonus& progress);

    // Whether today's stamp must still be put on the sheet. If not, PlayStamp() and Skip() do nothing.
    bool NeedAnimate() const { return _needAnimate; }
    void PlayStamp();
    void Skip();

private:
    Wired<Label> _title{this, "_title"};
    Wired<LoginBonusIcon[]> _icons{this, "_icons"};
    Wired<Label> _lockedNote{this, "_lockedNote"};
    bool _needAnimate = false;
};

// A reward that the player has got today.
class LoginBonusRewardGetIcon : public Component {
public:
    void SetData(const Shared::Objects::Reward& reward);
    void PlayAnimation();

private:
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<ClipPlayer> _animation{this, "_animation"};
};
