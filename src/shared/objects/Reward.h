#pragma once

#include "core/Record.h"
#include "shared/objects/Episode.h"

enum class RewardCategory {
    Stock = 1,
    Card = 2,
    ClubItem = 3,
    Music = 4,
    Stamp = 5,
    Honor = 6,
    Episode = 7,
    Movie = 8,
    DuplicateCard = 9,
};
const EnumTable& DescribeEnum(RewardCategory);

namespace Shared::Objects {

// Some amount of one thing that a player is given.
struct Reward {
    RewardCategory Category{};
    int Id = 0; // within the category
    int Num = 0;

    // For display only: these two do not travel.
    bool NeedsPrefixFreeDiamond = false;
    ::EpisodeCategory EpisodeCategory{};

    // Throws for what the tables lack.
    std::string Name() const;
    // For lists and boxes, in which a reward that the tables lack must not hide the others.
    std::string NameAndNum() const;

    bool operator==(const Reward&) const = default;

    static const RecordTable<Reward>& Describe();
};

// One entry of the present box.
struct Present {
    std::int64_t Id = 0;
    std::string Message;
    Objects::Reward Reward;
    Date CreatedAt;
    std::optional<Date> ReceivedAt; // empty while unclaimed

    static const RecordTable<Present>& Describe();
};

} // namespace Shared::Objects
