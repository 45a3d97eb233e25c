#pragma once

#include "engine/streams/Stream.h"
#include "features/music/select/IMusicSelectModel.h"

// One of the ways to draw a song list: on a wheel, as tiles or in lines.
class IMusicSelectView {
public:
    virtual void SetShown(bool isShown) = 0;
    // These two emit only what the player does, not what Select() changes.
    virtual const Stream<ChartItem>& OnSelected() const = 0;
    virtual const Stream<ChartItem>& OnHold() const = 0;

    virtual void SetData(std::vector<ChartItem> items) = 0;
    // Marks the item as chosen, and scrolls to it. With `needsRestorePosition`, the list stays where it was before the
    // last SetData(), if the view can do that.
    virtual void Select(const ChartItem& item, bool needsRestorePosition) = 0;

protected:
    ~IMusicSelectView() = default;
};
