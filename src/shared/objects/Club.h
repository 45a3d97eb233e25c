#pragma once

#include "core/Record.h"

struct ClubItemDetailMaster;
struct ClubItemMaster;

// Which of its two visual effects a club item shows on the stage of the club.
enum class ClubItemEffectType { Normal, Special };
const EnumTable& DescribeEnum(ClubItemEffectType);

namespace Shared::Objects {

// A club item that a player owns.
struct ClubItem {
    int Id = 0;
    int Level = 0;
    ClubItemEffectType EffectType{};

    // Returns the item at its highest level. For previews.
    static std::shared_ptr<ClubItem> CreatePerfectClubItem(int id, bool useSpecialEffect);

    const ClubItemMaster* Master() const;
    // Whether the tables have a row for the item. The server can know an item that the client's tables lack, if the
    // client could not download the newest tables.
    bool IsKnown() const;
    // Lets Master() look up the row again. Call this after new tables have been loaded.
    void ClearMasterCache();

    // Returns the row for the item's level, or null when the table has none.
    const ClubItemDetailMaster* GetDetail() const;
    bool HasNextLevel() const;
    bool CanUseSpecialEffect() const;

    mutable const ClubItemMaster* CachedMaster = nullptr; // a cache for Master(); call that function instead

    static const RecordTable<ClubItem>& Describe();
};

// One saved arrangement of the club.
struct ClubDeck {
    static constexpr int MaxDeckCount = 10;

    int DeckId = 0;
    std::string Name;
    OrderedMap<int, int> ItemIds; // the ids of the club items, by spot id

    // Removes the items whose term is over from ItemIds, and returns ItemIds.
    const OrderedMap<int, int>& ValidItemIds();
    std::string ThumbnailFilePath() const;

    static const RecordTable<ClubDeck>& Describe();
};

// The items that furnish a club, and the formation in which its dancers stand.
struct Club {
    static constexpr int MaxFormationCount = 2;

    OrderedMap<int, std::shared_ptr<ClubItem>> Items; // by spot id
    int FormationId = 0;

    static const RecordTable<Club>& Describe();
};

} // namespace Shared::Objects
