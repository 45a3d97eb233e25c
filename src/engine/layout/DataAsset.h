#pragma once

#include "engine/scene/Node.h"

namespace Engine {

// The base of what is written like a layout but only holds values: a configuration, a set of effects. It never wakes.
// Children of its element are further data assets, which it reaches through wired fields.
class DataAsset : public Component {
public:
    // One to change, which starts as the file says. Destroy it when it has served.
    template <class Self> Ref<Self> Copy(this const Self& self) { return self.CopyNode()->template Get<Self>(); }

protected:
    Ref<Node> CopyNode() const;
};

} // namespace Engine
