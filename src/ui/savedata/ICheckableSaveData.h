#pragma once

#include <vector>

// Knows which entries of a list the player has already seen. New entries get a badge.
class ICheckableSaveData {
public:
    virtual ~ICheckableSaveData() = default;

    virtual bool IsChecked(int id) const = 0;
    // Marks these entries as seen, and saves the change at once.
    virtual void MarkAsChecked(const std::vector<int>& ids) = 0;
};
