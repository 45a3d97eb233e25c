#pragma once

#include "shared/objects/Card.h"
#include "ui/sorting/SortFilterModel.h"

class CardListSaveData;
struct EventSpecificBonusMaster;

// The heading of the filter on what suits an event.
enum class EventSpecificBonusFilter { EventSpecificBonus };
const EnumTable& DescribeEnum(EventSpecificBonusFilter);

// The order and the filters of a list of cards.
class CardListModel : public SortFilterModel<std::shared_ptr<Shared::Objects::Card>> {
public:
    using Item = std::shared_ptr<Shared::Objects::Card>;

    // With a bonus there is one more filter.
    CardListModel(std::vector<Item> cards, const EventSpecificBonusMaster* bonusMaster);

    std::vector<Item> CurrentFilteredData() const override;
    CardParameterType SortType() const { return static_cast<CardParameterType>(CurrentSetting().SortType()); }

    // Empty without a bonus. Unlike in the other groups, a card has to match all that are chosen.
    const FilterGroup& EventBonusFilters() const { return _eventBonusFilters; }
    std::set<int> ChosenEventBonusFilters() const;
    void UpdateEventBonusFilter(std::set<int> indexes);

private:
    std::shared_ptr<CardListSaveData> _saveData;
    FilterGroup _eventBonusFilters;
};
