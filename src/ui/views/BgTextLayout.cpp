#include "ui/views/BgTextLayout.h"

#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(BgTextLayout);

void BgTextLayout::Layout()
{
    const std::vector<Ref<Node>> lines = GetNode()->Children();
    const float top = (static_cast<float>(lines.size()) - 1) * 0.5f * _space;
    for (std::size_t index = 0; index < lines.size(); ++index) {
        const Ref<Transform> line = lines[index]->GetTransform();
        Vector3 position = line->LocalPosition();
        position.y = top - _space * static_cast<float>(index);
        line->SetLocalPosition(position);
    }
}
