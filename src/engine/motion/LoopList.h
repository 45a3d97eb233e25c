#pragma once

#include "engine/motion/LoopListBase.h"

#include <vector>

namespace Engine {

// The Context of lists whose cells share no data.
struct NoContext {};

template <class Item, class Context> class LoopList;

// One cell of a LoopList. It is reused for other items as the list moves.
template <class Item, class Context = NoContext> class LoopCell : public LoopCellBase {
protected:
    virtual void UpdateContent(const Item& item) = 0;

    // The list's context, which all its cells share. Available from OnWake on. The template from which the cells are
    // copied belongs to no list, and has no context.
    Context& GetContext() const { return _list->GetContext(); }

private:
    friend class LoopList<Item, Context>;

    Ref<LoopList<Item, Context>> _list;
};

// A list for carousels, which comes to rest with one item in its middle. With `fillsView`, the first and the last item
// come to rest at the edges of the view instead, so that no gap appears beside them. A finger can drag the list. When
// the finger lets go, the list runs on, slows down and snaps to an item. With `loop`, the first item follows the last
// one again. Only items near the viewport have a cell. This is how a class derived from LoopList is registered, and
// used in a layout:
//
//     REGISTER_COMPONENT(BannerList, LoopListBase);
//
//     <BannerList spacing="0.5" loop="yes"><BannerCell id="cell" size="400 200"/></BannerList>
template <class Item, class Context = NoContext> class LoopList : public LoopListBase {
public:
    using Cell = LoopCell<Item, Context>;

    const std::vector<Item>& Items() const { return _items; }
    Context& GetContext() { return _context; }

    // Replaces the items. The selected index stays the same, unless it is now too high. Then the last item is selected.
    void SetItems(std::vector<Item> items)
    {
        _items = std::move(items);
        SetCount(static_cast<int>(_items.size()));
    }

private:
    void Adopt(LoopCellBase& cell) final { dynamic_cast<Cell&>(cell)._list = this; }
    void Fill(LoopCellBase& cell) final { static_cast<Cell&>(cell).UpdateContent(_items.at(cell.Index())); }

    std::vector<Item> _items;
    Context _context{};
};

} // namespace Engine
