#pragma once

#include "engine/scene/Component.h"
#include "features/stamps/StampSelectModel.h"

class StampCarousel;
class StampTab;

// The picker's tabs and pages. It remembers the tab and the stamps that were chosen.
class StampSelectView : public Component {
public:
    void Initialize();
    const Stream<const StampMaster*>& OnSelected() const;

private:
    void ShowPages();

    Wired<StampTab> _tab{this, "_tab"};
    Wired<StampCarousel> _carousel{this, "_carousel"};
    std::optional<StampSelectModel> _model;
};
