#pragma once

#include "engine/text/Label.h"
#include "features/stamps/StampTabCategory.h"
#include "ui/tabs/Tab.h"

// The tabs above the pages of stamps. It words the message that an empty tab shows, too.
class StampTab : public Component {
public:
    // Builds the tabs: call it once. A default that has no tab gives way to the first.
    Stream<StampTabCategory> OnSelectChanged(StampTabCategory defaultCategory);
    void Hide(StampTabCategory category);

private:
    Wired<Tab> _tab{this, "_tab"};
    Wired<Label> _emptyMessage{this, "_emptyMessage"};
    std::vector<Ref<Toggle>> _toggles;
};
