#pragma once

#include "core/Enum.h"

enum class ChartDifficulty;

// What a mission or an achievement counts. The numbers are the values of ConditionId, which
// content/tables/missions/MissionDetailMaster.txt explains.
enum class GoalCondition {
    LivesCleared = 1000001,
    SongCleared = 1000002,
    SongFullCombo = 1000003,
    FullCombos = 1000004,
    MedleysCleared = 1000005,
    StaminaSpent = 1000006,
    LivesPlayed = 1000007,
    ChallengeSongCleared = 1050001,
    CardLevels = 2000001,
    LimitBreaks = 2000002,
    DecksSaved = 2000003,
    ClubItemsRaised = 2000004,
    SkillLevels = 2000005,
    CardsOwned = 2000006,
    DaysLoggedIn = 3000001,
    UserLevel = 3000002,
    EpisodesRead = 3000003,
    CardsDrawn = 3000004,
    Exchanges = 3000005,
    QuestBlocksCleared = 3000006,
    FirstAction = 4000000, // the start of a range: an action has the id FirstAction plus the value of its MissionTarget
    EventPoints = 5000001,
    BingoLines = 5000002,
    Jackpots = 5000003,
    PokerHands = 5000004,
    RaidLives = 5000005,
};
const EnumTable& DescribeEnum(GoalCondition);

namespace GoalConditionExtensions {

// A condition on lives can ask for a difficulty. In that case, DifficultyStep times the value of the ChartDifficulty is
// added to its ConditionId.
inline constexpr int DifficultyStep = 10'000;
// The difficulty that the condition asks for; ChartDifficulty::None when it asks for none.
ChartDifficulty DifficultyOf(int conditionId);

// Whether the game can count anything for a goal with this ConditionId. If not, no player could ever reach the goal.
bool CanBeMet(int conditionId);

} // namespace GoalConditionExtensions
