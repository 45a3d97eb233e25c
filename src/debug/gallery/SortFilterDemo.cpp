#include "debug/gallery/SortFilterDemo.h"

#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/objects/Card.h"

REGISTER_COMPONENT(GallerySortView, SortFilterControls);
REGISTER_COMPONENT(GallerySortPopup, QZVPopupContentBase);

namespace {

constexpr std::array GallerySortTypes{CardParameterType::CharacterId, CardParameterType::Rarity,
                                      CardParameterType::Param0, CardParameterType::Param1, CardParameterType::Param2};

int GallerySortKey(const CardMaster* card, CardParameterType type)
{
    if (type == CardParameterType::CharacterId)
        return card->Character()->Id;
    if (type == CardParameterType::Rarity)
        return card->Rarity()->Id;
    return At(card->MaxParameters, std::to_underlying(type) - std::to_underlying(CardParameterType::Param0));
}

} // namespace

std::vector<int> GalleryCardsSaveData::ValidIds() const
{
    return CardMaster::Select([](const CardMaster* card) { return card->Id; });
}

const RecordTable<GalleryCardsSaveData>& GalleryCardsSaveData::Describe()
{
    static const RecordTable<GalleryCardsSaveData> table{"GalleryCardsSaveData", BaseRecord<CheckedIdList>()};
    return table;
}

const RecordTable<GallerySortSaveData>& GallerySortSaveData::Describe()
{
    static const RecordTable<GallerySortSaveData> table{"GallerySortSaveData", {"_setting", SortFilterMember}};
    return table;
}

GalleryCardsModel::GalleryCardsModel()
{
    using Card = const CardMaster*;
    std::vector<SortItem<Card>> sorts;
    for (const CardParameterType type : GallerySortTypes)
        sorts.push_back(SortItem<Card>::CreateItem(type, [type](Card card) { return GallerySortKey(card, type); }));

    FilterGroup rarities, units, attributes;
    for (const RarityMaster* rarity : RarityMaster::GetList())
        rarities.emplace_back(std::to_string(rarity->Id), [rarity](Card card) { return card->Rarity() == rarity; });
    for (const UnitMaster* unit : UnitMaster::GetList())
        units.emplace_back(unit->Name, [unit](Card card) { return card->Character()->Unit() == unit; });
    for (const AttributeMaster* attribute : AttributeMaster::GetList())
        attributes.emplace_back(attribute->Name, [attribute](Card card) { return card->Attribute() == attribute; });

    Initialize(CardMaster::GetList(), std::make_shared<GallerySortSaveData>(GallerySortSaveData::Load()), sorts,
               {rarities, units, attributes});
}

CardParameterType GalleryCardsModel::SortType() const
{
    return GallerySortTypes.at(CurrentSetting().SortType());
}
