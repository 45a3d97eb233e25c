#include "features/cards/list/CardListModel.h"

#include "features/cards/list/CardListSaveData.h"
#include "master/cards/CardMaster.h"
#include "master/events/EventBonusMasters.h"

using namespace Shared::Objects;
using CardFilters = CardListModel::FilterGroup;
using ListedCard = CardListModel::Item;

const EnumTable& DescribeEnum(EventSpecificBonusFilter)
{
    static const EnumTable table{{EventSpecificBonusFilter::EventSpecificBonus, "EventSpecificBonus", "活動特效篩選"}};
    return table;
}

namespace {

// The index of the event bonus filter that lets every card through.
constexpr int AllCards = 0;

SortItem<ListedCard>::KeyGetter CardKeyOf(CardParameterType type)
{
    return [type](const ListedCard& card) {
        return std::visit([](auto value) { return SortKey(std::move(value)); }, card->GetParameter(type));
    };
}

CardFilters RarityFilters()
{
    CardFilters filters;
    for (const RarityMaster* rarity : RarityMaster::GetList())
        filters.emplace_back(std::to_string(rarity->Id), [id = rarity->Id](const ListedCard& card) {
            return card->Master()->RarityPrimaryKey == id;
        });
    return filters;
}

CardFilters UnitFilters()
{
    const auto unitOf = [](const ListedCard& card) { return card->Master()->Character()->Unit(); };
    CardFilters filters;
    for (const UnitMaster* unit : UnitMaster::GetList())
        if (unit->CanTraining)
            filters.emplace_back(unit->Name, [=](const ListedCard& card) { return unitOf(card)->Id == unit->Id; });
    filters.emplace_back(CommonTextType::Others, [=](const ListedCard& card) { return !unitOf(card)->CanTraining; });
    return filters;
}

CardFilters AttributeFilters()
{
    CardFilters filters;
    for (const AttributeMaster* attribute : AttributeMaster::GetList())
        filters.emplace_back(attribute->Name, [id = attribute->Id](const ListedCard& card) {
            return card->Master()->AttributePrimaryKey == id;
        });
    return filters;
}

template <class Member> CardFilters FiltersFor(std::initializer_list<Member> members, auto isMatch)
{
    CardFilters filters;
    for (const Member member : members)
        filters.emplace_back(EnumText(member), [=](const ListedCard& card) { return isMatch(*card, member); });
    return filters;
}

CardFilters SkillFilters()
{
    using enum SkillType;
    return FiltersFor({ScoreUp, ComboSupport, Recovery, PerfectScoreUp}, [](const Card& card, SkillType type) {
        return card.Master()->SkillParameter()->ContainsType(type);
    });
}

CardFilters PassiveSkillFilters()
{
    using enum PassiveSkillType;
    return FiltersFor(
        {FeverBonus, FeverSupport, ScoreUpWithDamage, AutoScoreUp},
        [](const Card& card, PassiveSkillType type) { return card.Master()->PassiveSkill()->Type == type; });
}

CardFilters EpisodeFilters()
{
    using enum EpisodeStatus;
    return FiltersFor({Locked, Unlocked, ReadCompleted, HasNoEpisode},
                      [](const Card& card, EpisodeStatus status) { return card.GetEpisodeStatus() == status; });
}

// The filters must stay in this order, because the save data contains the indices of the chosen filters.
CardFilters BonusFilters(const EventSpecificBonusMaster* bonus)
{
    using MatchType = EventSpecificBonusMaster::MatchType;
    CardFilters filters =
        FiltersFor({MatchType::Character, MatchType::Attribute}, [bonus](const Card& card, MatchType type) {
            const MatchType match = bonus->GetMatchType(card.Master());
            return match == type || match == MatchType::All;
        });
    filters.emplace(filters.begin() + AllCards, CommonTextType::All, [](const ListedCard&) { return true; });
    return filters;
}

} // namespace

CardListModel::CardListModel(std::vector<Item> cards, const EventSpecificBonusMaster* bonusMaster)
    : _saveData(std::make_shared<CardListSaveData>(CardListSaveData::Load()))
{
    // The filter groups are in the order of CardFilterType.
    Initialize(
        std::move(cards), _saveData, SortItem<Item>::CreateItems<CardParameterType>(CardKeyOf),
        {RarityFilters(), UnitFilters(), AttributeFilters(), SkillFilters(), PassiveSkillFilters(), EpisodeFilters()});
    if (bonusMaster)
        _eventBonusFilters = BonusFilters(bonusMaster);
}

std::vector<ListedCard> CardListModel::CurrentFilteredData() const
{
    std::vector<Item> cards = AllData();
    if (!_eventBonusFilters.empty())
        for (const int index : ChosenEventBonusFilters())
            std::erase_if(cards, std::not_fn(_eventBonusFilters[index].IsMatch));
    return FilterAndSort(std::move(cards));
}

std::set<int> CardListModel::ChosenEventBonusFilters() const
{
    const std::set<int>& stored = _saveData->EventBonusMatchTypeFilter;
    const auto isOffered = [this](int index) { return index >= 0 && index < std::ssize(_eventBonusFilters); };
    return std::ranges::all_of(stored, isOffered) ? stored : std::set{AllCards};
}

void CardListModel::UpdateEventBonusFilter(std::set<int> indexes)
{
    _saveData->EventBonusMatchTypeFilter = std::move(indexes);
    _saveData->Save();
}
