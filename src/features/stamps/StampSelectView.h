#pragma once

#include "engine/scene/Component.h"
#include "features/stamps/StampSelectModel.h"

class StampCarousel;
class StampTab;

// The tabs and pages of the stamp picker. Remembers the last tab, and the stamps that were picked.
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
