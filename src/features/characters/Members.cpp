#include "features/characters/Members.h"

#include "app/home/HomeShare.h"
#include "master/cards/CardMaster.h"
#include "master/episodes/ChapterMasters.h"

static const HomeShare newEpisodes(HomeWay::Unit, [] {
    return IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(CharacterEpisodeMaster::GetValidList());
});

std::vector<const CharacterMaster*> Members::Of(const UnitMaster* unit)
{
    return CharacterMaster::Where(
        [unit](const CharacterMaster* one) { return one->UnitPrimaryKey == unit->Id && one->HasCard(); });
}

int Members::ClothIdOf(const CharacterMaster* member)
{
    for (const CardMaster* card : CardMaster::GetList()) {
        if (card->CharacterPrimaryKey == member->Id && card->IsValidTerm())
            return card->GetClothCardId(true);
    }
    throw std::invalid_argument(fmt::format("Character {} has no card", member->Id));
}

bool Members::HasNewEpisode(const CharacterMaster* character)
{
    return IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(CharacterEpisodeMaster::GetList(character->Id));
}
