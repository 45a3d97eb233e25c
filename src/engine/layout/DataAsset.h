#pragma once

#include "engine/scene/Node.h"

namespace Engine {

// The base of components that only hold values, such as a configuration or a set of effects. Their files are written
// like layouts. Their nodes stay inactive, so that OnWake() and the other hooks are never called. A data asset can
// contain others as child elements, and refer to them by wired fields.
class DataAsset : public Component {
public:
    // Returns a copy, whose values may be changed. The original must stay as it is, because all callers of
    // Layouts::LoadData() share it. Destroy the copy when it is no longer needed.
    template <class Self> Ref<Self> Copy(this const Self& self) { return self.CopyNode()->template Get<Self>(); }

protected:
    Ref<Node> CopyNode() const;
};

} // namespace Engine
