#pragma once

#include "engine/graphics/TextureImage.h"
#include "ui/lists/SelectableHorizontalGridListManager.h"

struct StampMaster;

class StampStripCell : public SelectableListItemViewBase<const StampMaster*> {
public:
    void UpdateData(const StampMaster* const& stamp) override;

private:
    Wired<TextureImage> _image{this, "_image"};
};

// A row of stamps to choose from, for dialogs.
class StampStrip : public SelectableHorizontalGridListManager<StampStripCell, const StampMaster*> {};
