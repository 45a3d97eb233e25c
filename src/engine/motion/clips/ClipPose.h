#pragma once

#include "engine/base/Ref.h"
#include "engine/motion/clips/ClipProperty.h"

#include <deque>
#include <map>
#include <memory>
#include <optional>

namespace Engine {

// Collects the values that several clips give to the nodes of one branch, mixes them, and then writes them to the
// nodes.
class ClipPose {
public:
    // Adds the values that the clip has at the time `timeInside`. Clips of the same layer are blended by their weights.
    // The first call for a clip looks up its nodes, and logs the nodes and properties that do not exist.
    void Add(Node& root, const std::shared_ptr<const Clip>& clip, float timeInside, float weight = 1);

    // Begins the next higher layer. Clips that are added from now on overwrite those of the layers below. If the
    // weights of the new clips add up to less than 1, the values of the layers below are mixed in.
    void NextLayer();

    // Writes the mixed values to the nodes. After that, the clips have to be added again.
    void Apply();

private:
    struct Channel {
        Ref<Node> node;
        std::string name;
        ClipProperty property;

        ClipNumbers weightedSum{};
        float weight = 0;
        std::optional<ClipNumbers> numbers = {};
        const std::string* text = nullptr;
    };

    // One entry for each curve of a clip. An entry is null when the curve's node or property does not exist, or
    // when the property needs numbers and the curve has other values.
    using Channels = std::vector<Channel*>;

    Channel* Bind(Node& root, const ClipCurve& curve);

    std::deque<Channel> _channels;
    std::map<std::shared_ptr<const Clip>, Channels> _boundClips;
};

} // namespace Engine
