#pragma once

#include "shared/objects/Card.h"

// The minimum that tests of the game's rules need: a stopped clock, a few cards, and a player who owns nothing.
namespace SampleWorld {

inline const Date Now{2024, 3, 13, 10, 0, 0}; // a Wednesday

// Makes DateTimeHelper::Now() always return this date.
void StopClock(Date date = Now);

// Fills the tables with three cards, whose ids are 3, 4 and 7:
// - Each has a rarity of its own, with the same id as the card.
// - Their highest level is 40, and rises to 50 and 60 with limit breaks.
// - They have five skill levels, and can be stacked four times.
// - Cards 3 and 4 show character 1, who is in unit 1. Card 7 shows character 2, who is in unit 2.
// - Only card 4 has a passive skill. It has attribute 2, the others have attribute 1.
// - At the highest level, each has the parameters (4000, 6000, 5000) before bonuses.
//
// A character's parameter level 2 adds 5 % and needs character rank 90.
void FillCardTables();

// Sets Player::Data to a new player at level 1, with four empty lists of favourite songs.
void StartPlayer();
// Gives the player the card, at level 1.
std::shared_ptr<Shared::Objects::Card> GiveCard(int id);

template <class Row> Row Running(Row row)
{
    row.StartDate = Now.AddDays(-10);
    row.EndDate = Now.AddDays(10);
    return row;
}

template <class Row> Row Ended(Row row)
{
    row.StartDate = Now.AddDays(-10);
    row.EndDate = Now.AddDays(-1);
    return row;
}

} // namespace SampleWorld
