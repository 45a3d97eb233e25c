#include "features/characters/Members.h"

#include "app/home/HomeShare.h"
#include "master/cards/CardMaster.h"
#include "master/episodes/ChapterMasters.h"
#include "shared/Player.h"

static const HomeShare newEpisodes(HomeWay::Unit, [] {
    return IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(CharacterEpisodeMaster::GetValidList());
});

std::vector<const CharacterMaster*> Members::Of(const UnitMaster* unit)
{
    return CharacterMaster::Where(
        [unit](const CharacterMaster* one) { return one->UnitPrimaryKey == unit->Id && one->HasCard(); });
}

const CardMaster* Members::CardOf(int characterId)
{
    const auto theirs = CardMaster::Where([=](const CardMaster* card) {
        return card->CharacterPrimaryKey == characterId && (card->IsValidTerm() || Player::FindCard(card->Id));
    });
    if (theirs.empty())
        throw std::invalid_argument(fmt::format("Character {} has no card", characterId));
    const auto present = std::ranges::find_if(theirs, [](const CardMaster* card) { return card->IsValidTerm(); });
    return present == theirs.end() ? theirs.front() : *present;
}

int Members::ClothIdOf(const CharacterMaster* member)
{
    return CardOf(member->Id)->GetClothCardId(true);
}

bool Members::HasNewEpisode(const CharacterMaster* character)
{
    return IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(CharacterEpisodeMaster::GetList(character->Id));
}
