#pragma once

#include "engine/base/Ref.h"
#include "engine/motion/clips/ClipProperty.h"

#include <deque>
#include <map>
#include <memory>
#include <optional>

namespace Engine {

// Mixes what clips say about the nodes of one branch, and then writes it to them.
class ClipPose {
public:
    // Within a layer, clips blend by their weights. A clip finds its nodes when it is first added; what it misses
    // is logged once.
    void Add(Node& root, const std::shared_ptr<const Clip>& clip, float timeInside, float weight = 1);

    // What is added from now on overwrites what was added so far, as far as its weights come to 1.
    void NextLayer();

    // Writes, and begins anew.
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

    // For each curve of a clip; null where it has none.
    using Channels = std::vector<Channel*>;

    Channel* Bind(Node& root, const ClipCurve& curve);

    std::deque<Channel> _channels;
    std::map<std::shared_ptr<const Clip>, Channels> _boundClips;
};

} // namespace Engine
