#pragma once

#include "shared/objects/UserProfile.h"
#include "shared/services/DJBoothRecords.h"

namespace Server {

class Call;

// How somebody behaves in rooms.
struct RoomHabits {
    float Delegation = 0; // how often they leave the choice of a song to the others, from 0 to 1
    // The stamps that they like to send at such moments. Who has none says nothing then.
    int Greeting = 0;
    int Song = 0;   // once it is decided
    int Praise = 0; // after the live
    int Answer = 0; // to a player's stamp

    static const RecordTable<RoomHabits>& Describe();
};

// A player whom the server makes up, from content/server/Residents.json, so that nobody is alone on it. Residents have
// accounts and records like everybody else, but nobody can log in as one.
struct Resident {
    int Number = 0;
    std::string Nickname;
    std::string Comment;
    int Level = 1;
    std::vector<int> Honors;
    std::vector<int> Cards; // the main deck
    int Clothes = 0;        // the card whose costume the first one's member wears instead of its own
    float Growth = 0;       // of these cards, from 0 to 1
    float Reach = 0;        // the level of the hardest charts that they have cleared
    int ClubItemGroupId = 1;
    int ClubItemLevel = 1;
    int FormationId = 0;
    std::vector<Shared::Services::DJBoothMedley> Setlists;
    std::vector<int> Wishes; // songs, until somebody gives them
    std::vector<ProfileAccessType> Hides;
    float Hour = 21;       // at which they mostly come; past 24 for who comes after midnight
    int AnswerSeconds = 0; // how long they take to accept a friend request
    RoomHabits InRooms;

    // While the ward is above the water. One game day has one, the same on each call.
    struct Visit {
        Date Begin;
        float Zeal = 0; // 1 on average, and 0 for who stays at home
    };

    std::int64_t UserId() const;
    std::string PlayerId() const;
    Visit VisitOn(Date gameDay) const;
    // When the latest one began until then.
    Date LastVisit(Date now) const;

    // As they stand in their file, whether or not they have moved in.
    static const std::vector<Resident>& All();
    // All of them. Their records are made when they are first asked for, and anew for each game day and each change
    // of the tables or of their file: so ask before reading those.
    static const std::vector<Resident>& MoveIn(Call& call);
    // Null for anybody else. A resident that is found has moved in.
    static const Resident* Find(Call& call, std::int64_t userId);

    static const RecordTable<Resident>& Describe();
};

} // namespace Server
