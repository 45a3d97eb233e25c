#include "features/cards/album/CharacterAlbumListModel.h"

#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "shared/Player.h"
#include "shared/logic/CardIllusts.h"

using AlbumEntry = CharacterAlbumCardData;

const EnumTable& DescribeEnum(CharacterAlbumCardSortType)
{
    using enum CharacterAlbumCardSortType;
    static const EnumTable table{
        {DebutOrder, "DebutOrder", "登場順"},
        {AcquisitionDate, "AcquisitionDate", "入手順"},
        {Rarity, "Rarity", "稀有度"},
    };
    return table;
}

namespace {

void AddEntries(std::vector<AlbumEntry>& entries, int characterId, CardIllustType type,
                FunctionRef<bool(const CardMaster*)> hasIt)
{
    for (const CardMaster* card : CardMaster::GetList())
        if (card->CharacterPrimaryKey == characterId && card->IsValidTerm() && hasIt(card))
            entries.emplace_back(card, type);
}

// Illustrations of the same card always stay in the order of CardIllustType, even when the list is sorted in descending
// order.
void SortByRarity(std::vector<AlbumEntry>& entries, SortDirection direction)
{
    std::ranges::stable_sort(entries, {}, [](const AlbumEntry& entry) { return entry.Card.IllustType; });
    const auto keyOf = [](const AlbumEntry& entry) {
        return std::pair(entry.Card.Master()->RarityPrimaryKey, entry.Card.Id);
    };
    entries = EnumerableExtensions::OrderBy(std::move(entries), keyOf, direction);
}

} // namespace

CharacterAlbumCardData::CharacterAlbumCardData(const CardMaster* master, CardIllustType illustType)
    : Card{.Id = master->Id,
           .LimitBreakCount = illustType == CardIllustType::Normal ? 0 : master->MaxLimitBreakCount(),
           .IllustType = illustType}
{
    if (const auto owned = Player::FindCard(master->Id)) {
        Card.AcquisitionDate = owned->AcquisitionDate;
        Status = Shared::Logic::HasIllust(*owned, illustType) ? CharacterAlbumCardStatus::Unlocked
                                                              : CharacterAlbumCardStatus::LimitBreakNeeded;
    }
}

std::vector<AlbumEntry> CharacterAlbumCardData::StillOnesOf(int characterId)
{
    std::vector<AlbumEntry> entries;
    AddEntries(entries, characterId, CardIllustType::Normal,
               [](const CardMaster* card) { return !card->Rarity()->HasOnlyUpgradedIllust(); });
    AddEntries(entries, characterId, CardIllustType::LimitBreak,
               [](const CardMaster* card) { return card->MaxLimitBreakCount() > 0; });
    return entries;
}

std::vector<AlbumEntry> CharacterAlbumCardData::PremiumOnesOf(int characterId)
{
    std::vector<AlbumEntry> entries;
    AddEntries(entries, characterId, CardIllustType::MaxLimitBreak, [](const CardMaster* card) {
        return card->RarityPrimaryKey >= Shared::Objects::Card::SpecialIllustMinimumRareLevel;
    });
    return entries;
}

const RecordTable<CharacterAlbumListSaveData>& CharacterAlbumListSaveData::Describe()
{
    static const RecordTable<CharacterAlbumListSaveData> table{"CharacterAlbumListSaveData",
                                                               {"SortFilterSetting", SortFilterMember}};
    return table;
}

CharacterAlbumListModel::CharacterAlbumListModel(std::vector<AlbumEntry> entries)
{
    using Sort = SortItem<AlbumEntry>;
    using enum CharacterAlbumCardSortType;
    const auto isBeforeLimitBreak = [](const AlbumEntry& entry) {
        return entry.Card.IllustType == CardIllustType::Normal;
    };
    Initialize(
        std::move(entries), std::make_shared<CharacterAlbumListSaveData>(CharacterAlbumListSaveData::Load()),
        {
            Sort::CreateItem(DebutOrder, [](const AlbumEntry& entry) { return entry.Card.Master()->DebutOrder; }),
            Sort::CreateItem(AcquisitionDate, [](const AlbumEntry& entry) { return entry.Card.AcquisitionDate; }),
            Sort::CreateItem(Rarity, Sort::Sorter(SortByRarity)),
        },
        {
            FilterGroup{{CommonTextType::Unlocked, &AlbumEntry::IsUnlocked},
                        {CommonTextType::Locked, std::not_fn(&AlbumEntry::IsUnlocked)}},
            FilterGroup{{CommonTextType::BeforeLimitBreak, isBeforeLimitBreak},
                        {CommonTextType::AfterLimitBreak, std::not_fn(isBeforeLimitBreak)}},
        });
}
