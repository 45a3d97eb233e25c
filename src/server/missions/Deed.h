#pragma once

#include "master/events/EventMaster.h"

namespace Server {

// The ConditionId of a mission or an achievement. content/tables/missions/MissionDetailMaster.txt explains them.
enum class Condition {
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
    FirstAction = 4000000, // plus the MissionTarget
    EventPoints = 5000001,
    BingoLines = 5000002,
    Jackpots = 5000003,
    PokerHands = 5000004,
    RaidLives = 5000005,
};

// Something that the player has done, in the terms in which the tables ask for it.
struct Deed {
    Condition Kind{};
    int Amount = 1;
    int Subject = 0;    // the song, or the poker hand
    int Difficulty = 0; // 0: none, or several
    bool IsAssisted = false;
    EventType Event{};

    // Whether a goal with this ConditionId and these ConditionValues counts it.
    bool Fits(int conditionId, const std::vector<int>& conditionValues) const;

    // What it makes of a goal's value, which ends at the target.
    int Advance(int value, int target) const;
};

} // namespace Server
