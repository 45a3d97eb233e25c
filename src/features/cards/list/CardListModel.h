#pragma once

#include "shared/objects/Card.h"
#include "ui/sorting/SortFilterModel.h"

class CardListSaveData;
struct EventSpecificBonusMaster;

// Exists only for its display name, which is the heading of the filter for event bonuses.
enum class EventSpecificBonusFilter { EventSpecificBonus };
const EnumTable& DescribeEnum(EventSpecificBonusFilter);

class CardListModel : public SortFilterModel<std::shared_ptr<Shared::Objects::Card>> {
public:
    using Item = std::shared_ptr<Shared::Objects::Card>;

    // With a `bonusMaster`, cards can also be filtered by whether they get this event bonus.
    CardListModel(std::vector<Item> cards, const EventSpecificBonusMaster* bonusMaster);

    std::vector<Item> CurrentFilteredData() const override;
    CardParameterType SortType() const { return static_cast<CardParameterType>(CurrentSetting().SortType()); }

    // The group of filters for the event bonus; empty if there is no event bonus. A card must match all chosen filters
    // of this group. In any other group, one match is enough.
    const FilterGroup& EventBonusFilters() const { return _eventBonusFilters; }
    std::set<int> ChosenEventBonusFilters() const;
    void UpdateEventBonusFilter(std::set<int> indexes);

private:
    std::shared_ptr<CardListSaveData> _saveData;
    FilterGroup _eventBonusFilters;
};
