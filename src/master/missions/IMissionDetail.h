#pragma once

#include <variant>

#include "master/missions/MissionMaster.h"

// A mission or an achievement, as the screens that show either see it. It is passed by value, and a row of either table
// converts to it.
class IMissionDetail {
public:
    IMissionDetail(const MissionDetailMaster* mission) : _row(mission) {}
    IMissionDetail(const AchievementMaster* achievement) : _row(achievement) {}

    const std::string& Title() const;
    const std::string& Description() const;
    int ConditionId() const;
    // The first is the value to reach.
    const std::vector<int>& ConditionValues() const;
    int ConditionValue() const;
    std::vector<const ::RewardMaster*> Rewards() const;
    // The reward that is shown.
    const ::RewardMaster* RewardMaster() const;
    // The link of its button.
    const ::CommandMaster* CommandMaster() const;
    // Whether the description has a place for the name of the challenge song.
    bool IsChallengeMusicMission() const;
    AchievementNotifyType NotifyType() const;
    // The heading of the notice that it was cleared.
    std::string NotifyGroupName() const;

    // The kind of event in which alone it counts, if there is one.
    ::EventType EventType() const;

    // Null for an achievement.
    const MissionDetailMaster* AsMission() const;

    bool operator==(const IMissionDetail&) const = default;

private:
    std::variant<const MissionDetailMaster*, const AchievementMaster*> _row;
};
