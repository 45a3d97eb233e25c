#pragma once

#include "ui/sorting/ISortFilterSaveData.h"

// How the player wants cards sorted and narrowed, in all lists of them.
class CardListSaveData : public SortFilterSaveData<CardListSaveData> {
public:
    std::set<int> EventBonusMatchTypeFilter{0};

    void OnBeforeSerialize();
    void OnAfterDeserialize();

    static const RecordTable<CardListSaveData>& Describe();

private:
    // The settings of version 0 have another meaning.
    static constexpr int CurrentVersion = 1;

    int _version = CurrentVersion;
    std::string _eventBonusMatchTypeFilterString;
};
