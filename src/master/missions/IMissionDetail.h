#pragma once

#include <variant>

#include "master/missions/MissionMaster.h"

// A mission or an achievement, for screens that show both in the same way. It is passed by value, and is created
// implicitly from a row of either table.
class IMissionDetail {
public:
    IMissionDetail(const MissionDetailMaster* mission) : _row(mission) {}
    IMissionDetail(const AchievementMaster* achievement) : _row(achievement) {}

    const std::string& Title() const;
    const std::string& Description() const;
    int ConditionId() const;
    // The first value is the number to reach. Some conditions need a second value, such as the id of a song.
    const std::vector<int>& ConditionValues() const;
    int ConditionValue() const;
    std::vector<const ::RewardMaster*> Rewards() const;
    // The first reward. Screens that show a single reward show this one.
    const ::RewardMaster* RewardMaster() const;
    // The link that opens when the player presses the mission's button.
    const ::CommandMaster* CommandMaster() const;
    // Whether the mission is about the challenge song, which changes every week. The description then has a placeholder
    // for the song's name.
    bool IsChallengeMusicMission() const;
    AchievementNotifyType NotifyType() const;
    // The heading of the notice that the mission has been cleared.
    std::string NotifyGroupName() const;

    // The type of the events during which the goal counts. EventType::None means that the goal always counts.
    ::EventType EventType() const;

    // Null for an achievement.
    const MissionDetailMaster* AsMission() const;

    bool operator==(const IMissionDetail&) const = default;

private:
    std::variant<const MissionDetailMaster*, const AchievementMaster*> _row;
};
