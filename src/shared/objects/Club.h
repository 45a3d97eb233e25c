#pragma once

#include "core/Record.h"

struct ClubItemDetailMaster;
struct ClubItemMaster;

// Which of its two shows a club item puts on.
enum class ClubItemEffectType { Normal, Special };
const EnumTable& DescribeEnum(ClubItemEffectType);

namespace Shared::Objects {

// A club item that a player owns.
struct ClubItem {
    int Id = 0;
    int Level = 0;
    ClubItemEffectType EffectType{};

    // An item at its highest level, for previews.
    static std::shared_ptr<ClubItem> CreatePerfectClubItem(int id, bool useSpecialEffect);

    const ClubItemMaster* Master() const;
    // False for one that came in before its row, where an update could not be downloaded.
    bool IsKnown() const;
    // After new tables have arrived.
    void ClearMasterCache();

    // Null when the item has no such level.
    const ClubItemDetailMaster* GetDetail() const;
    bool HasNextLevel() const;
    bool CanUseSpecialEffect() const;

    mutable const ClubItemMaster* CachedMaster = nullptr; // read it through Master()

    static const RecordTable<ClubItem>& Describe();
};

// One saved arrangement of the club.
struct ClubDeck {
    static constexpr int MaxDeckCount = 10;

    int DeckId = 0;
    std::string Name;
    OrderedMap<int, int> ItemIds; // spot id to club item id

    // Takes items whose term is over off the deck for good.
    const OrderedMap<int, int>& ValidItemIds();
    std::string ThumbnailFilePath() const;

    static const RecordTable<ClubDeck>& Describe();
};

// A club as it is shown.
struct Club {
    static constexpr int MaxFormationCount = 2;

    OrderedMap<int, std::shared_ptr<ClubItem>> Items; // by spot id
    int FormationId = 0;

    static const RecordTable<Club>& Describe();
};

} // namespace Shared::Objects
