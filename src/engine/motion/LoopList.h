#pragma once

#include "engine/motion/LoopListBase.h"

#include <vector>

namespace Engine {

// For lists whose cells share nothing.
struct NoContext {};

template <class Item, class Context> class LoopList;

// One cell of a LoopList. It is reused for other items as the list moves.
template <class Item, class Context = NoContext> class LoopCell : public LoopCellBase {
protected:
    virtual void UpdateContent(const Item& item) = 0;

    // The list's, which all its cells share. There from OnWake on; the template itself has none.
    Context& GetContext() const { return _list->GetContext(); }

private:
    friend class LoopList<Item, Context>;

    Ref<LoopList<Item, Context>> _list;
};

// A list that keeps one item in its middle, for carousels. It follows a finger, runs out and snaps, and may go round.
// Only the cells near its viewport live. A class derived from it registers with the base LoopListBase:
//
//     <BannerList spacing="0.5" loop="yes"><BannerCell id="cell" size="400 200"/></BannerList>
template <class Item, class Context = NoContext> class LoopList : public LoopListBase {
public:
    using Cell = LoopCell<Item, Context>;

    const std::vector<Item>& Items() const { return _items; }
    Context& GetContext() { return _context; }

    // Keeps position and selection, as far as the new items reach.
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
