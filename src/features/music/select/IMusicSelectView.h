#pragma once

#include "engine/streams/Stream.h"
#include "features/music/select/IMusicSelectModel.h"

// One of the ways in which a song list is drawn.
class IMusicSelectView {
public:
    virtual void SetShown(bool isShown) = 0;
    // What the player does; nothing that code does is told.
    virtual const Stream<ChartItem>& OnSelected() const = 0;
    virtual const Stream<ChartItem>& OnHold() const = 0;

    virtual void SetData(std::vector<ChartItem> items) = 0;
    // Marks the item and scrolls to it, or, where the view can, back to where it stood before the last SetData.
    virtual void Select(const ChartItem& item, bool needsRestorePosition) = 0;

protected:
    ~IMusicSelectView() = default;
};
