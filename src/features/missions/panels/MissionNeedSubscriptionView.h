#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct MissionGroupMaster;

// Covers the missions of a group that is only for players with a certain pass. Its button leads to the shop that sells
// the pass.
class MissionNeedSubscriptionView : public Component {
public:
    void SetData(const MissionGroupMaster* group);

private:
    Wired<Label> _reason{this, "_reason"};
    Wired<Button> _purchaseButton{this, "_purchaseButton"};
    Subscription _press;
};
