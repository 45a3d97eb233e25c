#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

class LoopText;
namespace Shared::Services {
struct HomeMissionData;
}

// A speech bubble that suggests a mission to do next. A tap opens the details of that mission.
class HomeMissionView : public Component {
public:
    void SetMission(const std::optional<Shared::Services::HomeMissionData>& data);

private:
    Wired<Button> _missionBalloon{this, "_missionBalloon"};
    Wired<Label> _missionCategory{this, "_missionCategory"};
    Wired<LoopText> _missionDetail{this, "_missionDetail"};
    Subscription _opening;
    int _missionId = 0;
};
