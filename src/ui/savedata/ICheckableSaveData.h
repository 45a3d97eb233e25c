#pragma once

#include <vector>

// Knows which entries of a list the player has seen, for the badges on the others.
class ICheckableSaveData {
public:
    virtual ~ICheckableSaveData() = default;

    virtual bool IsChecked(int id) const = 0;
    // Saves at once.
    virtual void MarkAsChecked(const std::vector<int>& ids) = 0;
};
