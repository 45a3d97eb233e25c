#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct MissionGroupMaster;

// Covers a group that is for the holders of a pass, and leads to where that is sold.
class MissionNeedSubscriptionView : public Component {
public:
    void SetData(const MissionGroupMaster* group);

private:
    Wired<Label> _reason{this, "_reason"};
    Wired<Button> _purchaseButton{this, "_purchaseButton"};
    Subscription _press;
};
