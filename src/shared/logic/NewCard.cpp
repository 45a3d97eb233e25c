#include "shared/logic/NewCard.h"

#include "master/cards/CardMaster.h"

std::shared_ptr<Shared::Objects::Card> Shared::Logic::CreateNewCard(int id, Date acquisitionDate)
{
    const bool isUpgraded = CardMaster::Get(id)->Rarity()->HasOnlyUpgradedIllust();
    return std::make_shared<Objects::Card>(Objects::Card{
        .Id = id,
        .Level = {.Value = 1},
        .SkillLevel = {.Value = 1},
        .IllustType = isUpgraded ? CardIllustType::LimitBreak : CardIllustType::Normal,
        .AcquisitionDate = acquisitionDate,
    });
}
