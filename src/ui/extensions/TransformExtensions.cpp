#include "ui/extensions/TransformExtensions.h"

#include "engine/canvas/Rect.h"

void TransformExtensions::DestroyChildren(PlaceOf place)
{
    for (const Ref<Node>& child : place.rect->GetNode()->Children())
        Destroy(child);
}

std::vector<Ref<Rect>> TransformExtensions::GetRectTransforms(PlaceOf place)
{
    std::vector<Ref<Rect>> rects;
    for (const Node* child : place.rect->GetNode()->ChildList())
        rects.push_back(child->GetRect());
    return rects;
}

void TransformExtensions::SetScreenPosition(PlaceOf place, Vector2 screenPosition)
{
    const Rect* parent = place.rect->ParentRect();
    place.rect->SetLocalPosition(parent ? ToLocal(*parent, screenPosition) : screenPosition);
}
