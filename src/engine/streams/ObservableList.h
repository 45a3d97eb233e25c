#pragma once

#include "engine/streams/Subject.h"

#include <algorithm>
#include <vector>

namespace Engine {

template <class T> struct ListChange {
    int index;
    T item;
};

template <class T> struct ListReplacement {
    int index;
    T oldItem;
    T item;
};

// A list that tells what was added, removed and replaced, after it has happened. A wrong index throws.
template <class T> class ObservableList {
public:
    ObservableList() = default;
    explicit ObservableList(std::vector<T> items) : _items(std::move(items)) {}

    const Stream<ListChange<T>>& OnAdded() const { return _added; }
    const Stream<ListChange<T>>& OnRemoved() const { return _removed; }
    const Stream<ListReplacement<T>>& OnReplaced() const { return _replaced; }

    const std::vector<T>& Items() const { return _items; }
    int Count() const { return static_cast<int>(_items.size()); }
    decltype(auto) operator[](int index) const { return _items.at(index); }
    auto begin() const { return _items.begin(); }
    auto end() const { return _items.end(); }

    // -1 when it is not there.
    int IndexOf(const T& item) const
    {
        const auto found = std::ranges::find(_items, item);
        return found == _items.end() ? -1 : static_cast<int>(found - _items.begin());
    }
    bool Contains(const T& item) const { return IndexOf(item) >= 0; }

    void Add(T item) { Insert(Count(), std::move(item)); }

    void Insert(int index, T item)
    {
        if (index < 0 || index > Count())
            throw std::out_of_range("Insert outside an observable list");
        _items.insert(_items.begin() + index, item);
        _added.Emit({index, std::move(item)});
    }

    void Replace(int index, T item)
    {
        T oldItem = std::move(_items.at(index));
        _items[index] = item;
        _replaced.Emit({index, std::move(oldItem), std::move(item)});
    }

    void RemoveAt(int index)
    {
        T item = std::move(_items.at(index));
        _items.erase(_items.begin() + index);
        _removed.Emit({index, std::move(item)});
    }

    // Removes the first that is equal; false when there is none.
    bool Remove(const T& item)
    {
        const int index = IndexOf(item);
        if (index >= 0)
            RemoveAt(index);
        return index >= 0;
    }

    // Tells each removal, the last item first.
    void Clear()
    {
        for (int left = Count(); left > 0 && !_items.empty(); --left)
            RemoveAt(Count() - 1);
    }

private:
    std::vector<T> _items;
    Subject<ListChange<T>> _added;
    Subject<ListChange<T>> _removed;
    Subject<ListReplacement<T>> _replaced;
};

} // namespace Engine
