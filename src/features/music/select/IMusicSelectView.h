#pragma once

#include "engine/streams/Stream.h"
#include "features/music/select/IMusicSelectModel.h"

// One of the ways to show a song list: on a wheel, as tiles or in lines.
class IMusicSelectView {
public:
    virtual void SetShown(bool isShown) = 0;
    // These two streams emit only when the player does something, and not when Select() is called.
    virtual const Stream<ChartItem>& OnSelected() const = 0;
    virtual const Stream<ChartItem>& OnHold() const = 0;

    virtual void SetData(std::vector<ChartItem> items) = 0;
    // Marks the item as chosen, and scrolls to it. If `needsRestorePosition` is true, MusicSelectGridView does not
    // scroll to the item, but back to its scroll position from before the last SetData(). MusicSelectCarousel ignores
    // this parameter.
    virtual void Select(const ChartItem& item, bool needsRestorePosition) = 0;

protected:
    ~IMusicSelectView() = default;
};
