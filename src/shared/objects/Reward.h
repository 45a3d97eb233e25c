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

// Something that a player gets, such as an item, a card or a song. Num is the amount.
struct Reward {
    RewardCategory Category{};
    int Id = 0; // the id of the row, in the table that belongs to Category
    int Num = 0;

    // NeedsPrefixFreeDiamond and EpisodeCategory only change how the reward is shown. They are neither stored nor sent.
    bool NeedsPrefixFreeDiamond = false;
    ::EpisodeCategory EpisodeCategory{};

    // Throws when the tables do not have the reward.
    std::string Name() const;
    // Returns the name with the amount. When the tables do not have the reward, returns a general text and does not
    // throw, so that a list can still show the other rewards.
    std::string NameAndNum() const;

    bool operator==(const Reward&) const = default;

    static const RecordTable<Reward>& Describe();
};

struct Present {
    std::int64_t Id = 0;
    std::string Message;
    Objects::Reward Reward;
    Date CreatedAt;
    std::optional<Date> ReceivedAt;

    static const RecordTable<Present>& Describe();
};

} // namespace Shared::Objects
