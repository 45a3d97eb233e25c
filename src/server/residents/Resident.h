#pragma once

#include "shared/objects/UserProfile.h"
#include "shared/services/DJBoothRecords.h"

namespace Server {

class Call;

struct RoomHabits {
    float Delegation = 0; // how often the resident leaves the choice of the song to the others, from 0 to 1
    // The ids of the stamps that the resident sends on these occasions. 0: none.
    int Greeting = 0;
    int Song = 0;   // when the song has been decided
    int Praise = 0; // after the live
    int Answer = 0; // in answer to a player's stamp

    static const RecordTable<RoomHabits>& Describe();
};

// A player whom the server makes up from content/server/Residents.json, so that real players always meet somebody.
// Residents have accounts and records like all players, but nobody can log in as one.
struct Resident {
    int Number = 0;
    std::string Nickname;
    std::string Comment;
    int Level = 1;
    std::vector<int> Honors;
    std::vector<int> Cards; // the ids of the cards in the main deck
    // The costume that the character of the first card wears, as the id of the card to which this costume belongs. 0
    // stands for the first card's own costume.
    int Clothes = 0;
    float Growth = 0; // how far the cards in the main deck are levelled up, from 0 to 1
    float Reach = 0;  // the level of the hardest charts that the resident has cleared
    int ClubItemGroupId = 1;
    int ClubItemLevel = 1;
    int FormationId = 0;
    std::vector<Shared::Services::DJBoothMedley> Setlists;
    std::vector<int> Wishes; // ids of the songs that the resident would like to be given
    std::vector<ProfileAccessType> Hides;
    float Hour = 21;       // the hour at which the resident usually comes; 25 is one in the morning
    int AnswerSeconds = 0; // how long the resident takes to accept a friend request
    RoomHabits InRooms;

    // A resident's visit to the game on one game day. VisitOn() always returns the same visit for the same day.
    struct Visit {
        Date Begin;
        float Activity = 0; // how much the resident plays then: 1 on average, 0 for not coming at all
    };

    std::int64_t UserId() const;
    std::string PlayerId() const;
    Visit VisitOn(Date gameDay) const;
    // Returns the start of the resident's latest visit before `now`.
    Date LastVisit(Date now) const;

    // All residents as the file describes them. Their accounts and records may not exist yet.
    static const std::vector<Resident>& All();
    // Makes sure that the accounts and records of all residents exist. The records are made anew for each game day, and
    // whenever the tables or the residents' file have changed. So call this before reading them.
    static void PrepareRecords(Call& call);
    // Calls PrepareRecords(), and returns all residents.
    static const std::vector<Resident>& AllWithAccounts(Call& call);
    // Returns the resident with that user id, and makes sure that their records exist. Null for all other users.
    static const Resident* Find(Call& call, std::int64_t userId);

    static const RecordTable<Resident>& Describe();
};

} // namespace Server
