#pragma once

#include "engine/scene/Component.h"
#include "shared/services/LiveRecords.h"

class LiveResultMultiViewCell;
class MultiConnectionHolderModule;

namespace Engine {
class Camera;
}

// The members of a room with their scores, each in front of their dancer.
class LiveResultMultiView : public Component {
public:
    Task<> InitializeAsync(Ref<MultiConnectionHolderModule> holder, Ref<Camera> camera,
                           OrderedMap<std::int64_t, Shared::Services::LiveFriendStatus> friendStatuses);
    // Where the stamps of each member land.
    std::vector<Ref<Rect>> StampAreas() const;

private:
    void KeepApart();

    Wired<LiveResultMultiViewCell[]> _cell{this, "_cell"};
};
