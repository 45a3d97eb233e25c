#pragma once

#include "engine/text/Label.h"
#include "features/stamps/StampTabCategory.h"
#include "ui/tabs/Tab.h"

// The tabs above the pages of stamps. Also sets the message that is shown when a tab has no stamps.
class StampTab : public Component {
public:
    // Creates the tabs, so call it only once. The returned stream emits the selected tab. When `defaultCategory` has no
    // tab, the first one is selected.
    Stream<StampTabCategory> OnSelectChanged(StampTabCategory defaultCategory);
    void Hide(StampTabCategory category);

private:
    Wired<Tab> _tab{this, "_tab"};
    Wired<Label> _emptyMessage{this, "_emptyMessage"};
    std::vector<Ref<Toggle>> _toggles;
};
