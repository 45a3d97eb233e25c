#include "master/missions/GoalCondition.h"

#include "shared/logic/LiveTypes.h"
#include "shared/objects/MissionTypes.h"

const EnumTable& DescribeEnum(GoalCondition)
{
    using enum GoalCondition;
    static const EnumTable table{
        {LivesCleared, "LivesCleared"},     {SongCleared, "SongCleared"},
        {SongFullCombo, "SongFullCombo"},   {FullCombos, "FullCombos"},
        {MedleysCleared, "MedleysCleared"}, {StaminaSpent, "StaminaSpent"},
        {LivesPlayed, "LivesPlayed"},       {ChallengeSongCleared, "ChallengeSongCleared"},
        {CardLevels, "CardLevels"},         {LimitBreaks, "LimitBreaks"},
        {DecksSaved, "DecksSaved"},         {ClubItemsRaised, "ClubItemsRaised"},
        {SkillLevels, "SkillLevels"},       {CardsOwned, "CardsOwned"},
        {DaysLoggedIn, "DaysLoggedIn"},     {UserLevel, "UserLevel"},
        {EpisodesRead, "EpisodesRead"},     {CardsDrawn, "CardsDrawn"},
        {Exchanges, "Exchanges"},           {QuestBlocksCleared, "QuestBlocksCleared"},
        {FirstAction, "FirstAction"},       {EventPoints, "EventPoints"},
        {BingoLines, "BingoLines"},         {Jackpots, "Jackpots"},
        {PokerHands, "PokerHands"},         {RaidLives, "RaidLives"},
    };
    return table;
}

ChartDifficulty GoalConditionExtensions::DifficultyOf(int conditionId)
{
    return ChartDifficulty{conditionId / DifficultyStep % 10};
}

bool GoalConditionExtensions::CanBeMet(int conditionId)
{
    constexpr int FirstAction = std::to_underlying(GoalCondition::FirstAction);
    if (IsDefined(GoalCondition{conditionId}))
        return true;
    if (conditionId > FirstAction)
        return IsDefined(Shared::Services::MissionTarget{conditionId - FirstAction});
    const ChartDifficulty difficulty = DifficultyOf(conditionId);
    const GoalCondition ofLives{conditionId - std::to_underlying(difficulty) * DifficultyStep};
    return IsDefined(difficulty) && IsDefined(ofLives) && ofLives <= GoalCondition::LivesPlayed;
}
