#pragma once

#include "shared/objects/Card.h"

// The least that tests of the rules need: a clock that stands still, a few cards, and a player who owns nothing.
namespace SampleWorld {

inline const Date Now{2024, 3, 13, 10, 0, 0}; // a Wednesday

// Makes DateTimeHelper::Now stand at this date.
void StopClock(Date date = Now);

// Cards 3, 4 and 7 have the rarity of their id, level caps 40, 50 and 60, five skill levels and four stacks. Cards 3
// and 4 show character 1, of unit 1; card 7 character 2, of unit 2. Only card 4 has a passive skill, and attribute 2.
// At their best all have (4000, 6000, 5000) before bonuses. Parameter level 2 adds 5 % and needs character rank 90.
void FillCardTables();

// A new Player::Data at level 1, with four empty lists of favourites.
void StartPlayer();
// Gives the player the card, at level 1.
std::shared_ptr<Shared::Objects::Card> GiveCard(int id);

// A row whose term includes Now, or has ended the day before.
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
