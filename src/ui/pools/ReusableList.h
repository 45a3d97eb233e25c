#pragma once

#include "engine/layout/Clone.h"

#include <vector>

// Creates cells from a template when they are needed, and reuses them after Clear().
template <class T> class ReusableList : public Component {
public:
    void Clear()
    {
        for (const Ref<T>& cell : _cells)
            cell->SetActive(false);
        _nextIndex = 0;
    }

protected:
    // Called once for each cell, right after it has been made.
    virtual void InitializeCell(Ref<T>) {}
    // All cells that have been created, including the cells that are not in use.
    const std::vector<Ref<T>>& Cells() const { return _cells; }

    // Returns the next unused cell, and creates it if necessary. The caller has to activate it.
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
