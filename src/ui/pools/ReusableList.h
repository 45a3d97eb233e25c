#pragma once

#include "engine/layout/Clone.h"

#include <vector>

// Cells that are made from one template when first needed, and handed out again after Clear.
template <class T> class ReusableList : public Component {
public:
    // Deactivates all cells.
    void Clear()
    {
        for (const Ref<T>& cell : _cells)
            cell->SetActive(false);
        _nextIndex = 0;
    }

protected:
    // Once for each cell, when it has been made.
    virtual void InitializeCell(Ref<T>) {}
    // All that have been made, also those that are not in use.
    const std::vector<Ref<T>>& Cells() const { return _cells; }

    // It is for the caller to activate it.
    Ref<T> GetCell()
    {
        if (_nextIndex == _cells.size())
            InitializeCell(_cells.emplace_back(Clone(Ref<T>(_cellBase), _container)));
        return _cells[_nextIndex++];
    }

private:
    Wired<T> _cellBase{this, "_cellBase"};
    Wired<Node> _container{this, "_container"};
    std::vector<Ref<T>> _cells;
    std::size_t _nextIndex = 0;
};
