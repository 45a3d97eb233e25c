#include "features/missions/IMissionDetailExtensions.h"

#include "core/Format.h"
#include "core/Strings.h"
#include "features/events/EventKind.h"
#include "master/events/EventMaster.h"
#include "master/missions/GoalCondition.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/services/MissionRecords.h"

static bool CanBeDoneNow(const IMissionDetail& detail)
{
    if (detail.EventType() == EventType::None)
        return true;
    const EventMaster* event = EventMaster::GetCurrent();
    return event && event->Type == detail.EventType() && EventKind::Of(event).IsOpen(event);
}

// Null if the server has chosen no song, or if the tables do not have it.
static const MusicMaster* ChallengeMusic(const MissionData& data)
{
    return MusicMaster::GetOrDefault(data->GetChallengeMusicId());
}

std::string IMissionDetailExtensions::GetMissionDescription(const IMissionDetail& detail, const MissionData& data)
{
    if (!detail.IsChallengeMusicMission())
        return detail.Description();
    const MusicMaster* song = ChallengeMusic(data);
    return ReplaceAll(detail.Description(), GetText(CommonTextType::ChallengeMusicPlaceholder),
                      song ? song->Name : GetText(CommonTextType::None));
}

std::string IMissionDetailExtensions::GetJumpCommand(const IMissionDetail& detail, const MissionData& data)
{
    if (!CanBeDoneNow(detail))
        return "";
    const std::string& command = detail.CommandMaster()->Command;
    if (!command.contains("SingleMusicSelect"))
        return command;
    if (detail.IsChallengeMusicMission()) {
        const MusicMaster* song = ChallengeMusic(data);
        return song ? command + Format(",{0},{1}", song->Id, std::to_underlying(ChartDifficulty::Easy)) : "";
    }
    if (detail.ConditionValues().size() < 2)
        return command;
    return command
           + Format(",{0},{1}", detail.ConditionValues()[1],
                    std::to_underlying(GoalConditionExtensions::DifficultyOf(detail.ConditionId())));
}
