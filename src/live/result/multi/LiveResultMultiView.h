#pragma once

#include "engine/scene/Component.h"
#include "shared/services/LiveRecords.h"

class LiveResultMultiViewCell;
class MultiConnectionHolderModule;

namespace Engine {
class Camera;
}

// Shows the name and score of each member of a room, in front of the member's dancer on the stage.
class LiveResultMultiView : public Component {
public:
    Task<> InitializeAsync(Ref<MultiConnectionHolderModule> holder, Ref<Camera> camera,
                           OrderedMap<std::int64_t, Shared::Services::LiveFriendStatus> friendStatuses);
    // The areas in which the members' stamps appear, one for each member.
    std::vector<Ref<Rect>> StampAreas() const;

private:
    void KeepApart();

    Wired<LiveResultMultiViewCell[]> _cell{this, "_cell"};
};
