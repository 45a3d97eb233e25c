#pragma once

#include "shared/objects/Card.h"
#include "ui/sorting/SortFilterModel.h"

enum class CharacterAlbumCardStatus { Unlocked, LimitBreakNeeded, NotOwned };

enum class CharacterAlbumCardSortType { DebutOrder, AcquisitionDate, Rarity };
const EnumTable& DescribeEnum(CharacterAlbumCardSortType);

// One illustration of one card, and whether the player has earned it.
struct CharacterAlbumCardData {
    CharacterAlbumCardData(const CardMaster* master, CardIllustType illustType);

    // Both functions return illustrations of all cards of the character that are available now: StillOnesOf() those
    // that do not move, PremiumOnesOf() the animated ones. A card can have two illustrations that do not move, from
    // before and after its limit break.
    static std::vector<CharacterAlbumCardData> StillOnesOf(int characterId);
    static std::vector<CharacterAlbumCardData> PremiumOnesOf(int characterId);

    bool IsUnlocked() const { return Status == CharacterAlbumCardStatus::Unlocked; }

    Shared::Objects::Card Card; // created for this entry; not the player's own card
    CharacterAlbumCardStatus Status = CharacterAlbumCardStatus::NotOwned;
};

class CharacterAlbumListSaveData : public SortFilterSaveData<CharacterAlbumListSaveData> {
public:
    static const RecordTable<CharacterAlbumListSaveData>& Describe();
};

// Sorts and filters the illustrations on one tab of an album.
class CharacterAlbumListModel : public SortFilterModel<CharacterAlbumCardData> {
public:
    explicit CharacterAlbumListModel(std::vector<CharacterAlbumCardData> entries);

    CharacterAlbumCardSortType SortType() const
    {
        return static_cast<CharacterAlbumCardSortType>(CurrentSetting().SortType());
    }
};
