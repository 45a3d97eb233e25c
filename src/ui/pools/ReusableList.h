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
    // It is for the caller to activate it.
    Ref<T> GetCell()
    {
        if (_nextIndex == _cells.size())
            _cells.push_back(Clone(Ref<T>(_cellBase), _container));
        return _cells[_nextIndex++];
    }

private:
    Wired<T> _cellBase{this, "_cellBase"};
    Wired<Node> _container{this, "_container"};
    std::vector<Ref<T>> _cells;
    std::size_t _nextIndex = 0;
};
