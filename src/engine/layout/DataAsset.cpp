#include "engine/layout/DataAsset.h"

#include "engine/layout/Clone.h"

namespace Engine {

Ref<Node> DataAsset::CopyNode() const
{
    return Clone(GetNode());
}

} // namespace Engine
