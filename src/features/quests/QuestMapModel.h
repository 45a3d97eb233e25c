#pragma once

struct QuestMapMaster;

// The state of the quest map's screen.
class QuestMapModel {
public:
    explicit QuestMapModel(const QuestMapMaster* selectedMap) : _selectedMap(selectedMap) {}

    const QuestMapMaster* SelectedMap() const { return _selectedMap; }

private:
    const QuestMapMaster* _selectedMap;
};
