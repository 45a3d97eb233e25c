#include "features/characters/Members.h"

#include "app/home/HomeNews.h"
#include "master/cards/CardMaster.h"
#include "master/episodes/ChapterMasters.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"

static const HomeNews newEpisodes(HomeButton::Unit, [] {
    return IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(CharacterEpisodeMaster::GetValidList());
});

std::vector<const CharacterMaster*> Members::Of(const UnitMaster* unit)
{
    return CharacterMaster::Where(
        [unit](const CharacterMaster* one) { return one->UnitPrimaryKey == unit->Id && one->HasCard(); });
}

const CardMaster* Members::CardOf(int characterId)
{
    const auto theirs = CardMaster::Where([characterId, now = DateTimeHelper::Now()](const CardMaster* card) {
        return card->CharacterPrimaryKey == characterId && (card->StartDate <= now || Player::FindCard(card->Id));
    });
    if (theirs.empty())
        throw std::invalid_argument(fmt::format("Character {} has no card", characterId));
    return *std::ranges::min_element(theirs, {}, [](const CardMaster* card) {
        return card->IsValidTerm() ? 0 : Player::FindCard(card->Id) ? 1 : 2;
    });
}

int Members::ClothIdOf(const CharacterMaster* member)
{
    return CardOf(member->Id)->GetClothCardId(true);
}

bool Members::HasNewEpisode(const CharacterMaster* character)
{
    return IChapterSelectableEpisodeMasterExtensions::HasNewEpisode(CharacterEpisodeMaster::GetList(character->Id));
}
