#pragma once

#include "core/Enum.h"

namespace Shared::Objects {

// The last step of the tutorial that the player has reached. None: no tutorial is pending.
enum class TutorialPhase {
    None = 0,
    Start = 1010,
    FinishNameInput = 1020,
    FinishLive = 1030,
    FinishAssistOption = 1040,
    FinishCardUpgrade = 1050,
    FinishUnitStory = 1060,
    FinishGacha = 1070,
    FinishBeginning = 1080,
    StartClub = 2010,
    FinishCustomize = 2020,
    FinishSetlist = 2030,
    FinishMusicShop = 2040,
};
const EnumTable& DescribeEnum(TutorialPhase);

// The steps of the tutorial that are reported to the action log.
enum class TutorialActionType {
    PlayTutorialWithDownload = 1,
    ReadFirstStory = 2,
    SelectInitializeAssistMode = 3,
    SelectTutorialMusic = 4,
    StartTutorialLive = 5,
    ReadStoryAssistConfig = 6,
    SelectAssistMode = 7,
    CloseMissionHelp = 8,
    ReadUnitTeaser = 9,
    CloseTeaser = 10,
    ReadUnitStory = 11,
    PlayTeaserMovie = 12,
    BackUnitStory = 13,
    ReadStoryAfterGacha = 14,
};
const EnumTable& DescribeEnum(TutorialActionType);

} // namespace Shared::Objects

namespace Shared::Objects::TutorialPhaseExtensions {

bool IsNeedUpdate(TutorialPhase current, TutorialPhase newPhase);
// Returns the later one of the two phases. The phase `None` counts as the latest.
TutorialPhase Update(TutorialPhase current, TutorialPhase newPhase);
bool IsMainTutorialEnded(TutorialPhase phase);

} // namespace Shared::Objects::TutorialPhaseExtensions

namespace Shared::Objects::TutorialActionId {

inline constexpr std::int64_t ActionTypeDigit = 100'000'000;

// For the client only.
void SendTutorialAction(TutorialActionType actionType, int property = 0);

} // namespace Shared::Objects::TutorialActionId
