#pragma once

#include "ui/sorting/ISortFilterSaveData.h"

// How the player has sorted and filtered cards. All lists of cards share these settings.
class CardListSaveData : public SortFilterSaveData<CardListSaveData> {
public:
    std::set<int> EventBonusMatchTypeFilter{0};

    void OnBeforeSerialize();
    void OnAfterDeserialize();

    static const RecordTable<CardListSaveData>& Describe();

private:
    // The sort and filter setting of version 0 had another meaning, so it is dropped when it is loaded.
    static constexpr int CurrentVersion = 1;

    int _version = CurrentVersion;
    std::string _eventBonusMatchTypeFilterString;
};
