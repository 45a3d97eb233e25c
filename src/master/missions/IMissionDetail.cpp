#include "master/missions/IMissionDetail.h"

const std::string& IMissionDetail::Title() const
{
    return std::visit([](const auto* row) -> const std::string& { return row->Title; }, _row);
}

const std::string& IMissionDetail::Description() const
{
    return std::visit([](const auto* row) -> const std::string& { return row->Description; }, _row);
}

int IMissionDetail::ConditionId() const
{
    return std::visit([](const auto* row) { return row->ConditionId; }, _row);
}

const std::vector<int>& IMissionDetail::ConditionValues() const
{
    return std::visit([](const auto* row) -> const std::vector<int>& { return row->ConditionValues; }, _row);
}

int IMissionDetail::ConditionValue() const
{
    return std::visit([](const auto* row) { return row->ConditionValue(); }, _row);
}

std::vector<const RewardMaster*> IMissionDetail::Rewards() const
{
    return std::visit([](const auto* row) { return row->Rewards(); }, _row);
}

const RewardMaster* IMissionDetail::RewardMaster() const
{
    return std::visit([](const auto* row) { return row->RewardMaster(); }, _row);
}

const CommandMaster* IMissionDetail::CommandMaster() const
{
    return std::visit([](const auto* row) { return row->CommandMaster(); }, _row);
}

bool IMissionDetail::IsChallengeMusicMission() const
{
    return std::visit([](const auto* row) { return row->IsChallengeMusicMission(); }, _row);
}

AchievementNotifyType IMissionDetail::NotifyType() const
{
    return std::visit([](const auto* row) { return row->NotifyType; }, _row);
}

std::string IMissionDetail::NotifyGroupName() const
{
    return std::visit([](const auto* row) { return row->NotifyGroupName(); }, _row);
}

EventType IMissionDetail::EventType() const
{
    const auto* achievement = std::get_if<const AchievementMaster*>(&_row);
    return achievement ? (*achievement)->EventType : ::EventType::None;
}

const MissionDetailMaster* IMissionDetail::AsMission() const
{
    const auto* mission = std::get_if<const MissionDetailMaster*>(&_row);
    return mission ? *mission : nullptr;
}
