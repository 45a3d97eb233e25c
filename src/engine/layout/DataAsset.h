#pragma once

#include "engine/scene/Node.h"

namespace Engine {

// The base of components that only hold values, such as a configuration or a set of effects. Their files are written
// like layouts. Their nodes stay inactive, so that OnWake() and the like never run. Child elements are further data
// assets; the outer one reaches them through wired fields.
class DataAsset : public Component {
public:
    // Returns a copy that may be changed, with the values of the file. Destroy it when it is no longer needed.
    template <class Self> Ref<Self> Copy(this const Self& self) { return self.CopyNode()->template Get<Self>(); }

protected:
    Ref<Node> CopyNode() const;
};

} // namespace Engine
