#pragma once

#include "engine/scene/Node.h"

namespace Engine {

// The base of components that only hold values, such as a configuration or a set of effects. Their files are written
// like layouts. Their nodes stay inactive, so that OnWake() and the other hooks are never called. Child elements are
// further data assets, to which wired fields of the outer one refer.
class DataAsset : public Component {
public:
    // Returns a new copy with the values of the file, which may be changed. Destroy the copy when it is no longer
    // needed.
    template <class Self> Ref<Self> Copy(this const Self& self) { return self.CopyNode()->template Get<Self>(); }

protected:
    Ref<Node> CopyNode() const;
};

} // namespace Engine
