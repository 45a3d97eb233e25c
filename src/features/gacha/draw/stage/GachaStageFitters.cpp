#include "features/gacha/draw/stage/GachaStageFitters.h"

#include "core/Numbers.h"
#include "engine/app/Screen.h"
#include "engine/graphics/Graphic.h"
#include "engine/graphics/world/Camera.h"
#include "engine/layout/CloneShown.h"

REGISTER_COMPONENT(GachaCameraScaler);
REGISTER_COMPONENT(Scenes::Gacha::Animation::_00_Common::Scripts::GachaAnimationPositionAdjuster);
REGISTER_COMPONENT(GachaAnimationGridLayout);

namespace {

float RatioOf(Vector2 sides)
{
    return sides.x / sides.y;
}

} // namespace

void GachaCameraScaler::OnStart()
{
    const float narrowness = InverseLerp(MinAspect, MaxAspect, RatioOf(Screen::Size()));
    const Ref<Camera> camera = GetNode()->Get<Camera>();
    camera->SetViewSize(Lerp(MinCameraSize, MaxCameraSize, narrowness));
    camera->SetFieldOfView(Lerp(MinFOV, MaxFOV, narrowness));
}

void Scenes::Gacha::Animation::_00_Common::Scripts::GachaAnimationPositionAdjuster::OnWake()
{
    const float ratio = Clamp(RatioOf(Screen::Size()), RatioOf(_minRatio), RatioOf(_maxRatio));
    const float ratio1 = RatioOf(_aspectRatio1);
    const float t = (ratio - ratio1) / (RatioOf(_aspectRatio2) - ratio1);
    const Vector3 place = LerpUnclamped(*_position1, *_position2, t);
    for (const Ref<Node>& target : _targets) {
        const Vector3 present = target->GetRect()->LocalPosition();
        target->GetRect()->SetLocalPosition(
            {_adjustX ? place.x : present.x, _adjustY ? place.y : present.y, _adjustZ ? place.z : present.z});
    }
}

void GachaAnimationGridLayout::Generate()
{
    const int columns = Truncate(_count->x);
    const int rows = Truncate(_count->y);
    if (columns < 0 || rows < 0)
        return;
    _baseSprite->SetActive(false);
    for (int x = 0; x < columns; ++x) {
        for (int y = 0; y < rows; ++y) {
            const Ref<Graphic> copy = CloneShown(_baseSprite, GetNode());
            copy->GetRect()->SetLocalPosition(
                *_space * Vector2{float(x) - float(columns - 1) / 2, float(y) - float(rows - 1) / 2});
        }
    }
}

void GachaAnimationGridLayout::Destroy()
{
    for (const Ref<Node>& child : GetNode()->Children()) {
        if (child != _baseSprite->GetNode())
            child->Destroy();
    }
}
