#include "ui/screen/RectTransformScaler.h"

#include "core/Numbers.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(RectTransformScaler);

const EnumTable& DescribeEnum(RectTransformScaler::ScaleMode)
{
    using enum RectTransformScaler::ScaleMode;
    static const EnumTable table{{Horizontal, "Horizontal"}, {Vertical, "Vertical"}, {Min, "Min"}, {Max, "Max"}};
    return table;
}

const EnumTable& DescribeEnum(RectTransformScaler::HorizontalAnchor)
{
    using enum RectTransformScaler::HorizontalAnchor;
    static const EnumTable table{{Center, "Center"}, {Left, "Left"}, {Right, "Right"}};
    return table;
}

const EnumTable& DescribeEnum(RectTransformScaler::VerticalAnchor)
{
    using enum RectTransformScaler::VerticalAnchor;
    static const EnumTable table{{Center, "Center"}, {Top, "Top"}, {Bottom, "Bottom"}};
    return table;
}

void RectTransformScaler::SetNormalizedMargin(float left, float right, float top, float bottom)
{
    _margins = {left, top, right, bottom};
}

float RectTransformScaler::CalcScale(ScaleMode mode, float parentWidth, float parentHeight, float width, float height)
{
    switch (mode) {
    case ScaleMode::Horizontal:
        return parentWidth / width;
    case ScaleMode::Vertical:
        return parentHeight / height;
    case ScaleMode::Min:
        return std::min(parentWidth / width, parentHeight / height);
    case ScaleMode::Max:
        return std::max(parentWidth / width, parentHeight / height);
    }
    return 1;
}

void RectTransformScaler::Apply()
{
    Rect& rect = *GetRect();
    if (!rect.ParentRect())
        return;
    const Margins margins = _useMargin ? _margins : Margins{};
    const Vector2 parent = rect.ParentRect()->Size();
    const Vector2 room = parent * Vector2{1 - margins.left - margins.right, 1 - margins.top - margins.bottom};
    const Vector2 middle = parent * Vector2{margins.left - margins.right, margins.bottom - margins.top} / 2;

    rect.AnchorAt({0.5f, 0.5f});
    const float scale = CalcScale(_scaleMode, room.x, room.y, rect.Width(), rect.Height());
    rect.SetScale({scale, scale, 1});

    const Vector2 side{At(std::array{0.0f, -1.0f, 1.0f}, std::to_underlying(*_horizontalAnchor)),
                       At(std::array{0.0f, 1.0f, -1.0f}, std::to_underlying(*_verticalAnchor))};
    rect.SetPosition(middle + side * (room - rect.Size() * scale) / 2);
}

void RectTransformScaler::OnStart()
{
    Apply();
    Screen::OnChanged.Add(this, [this] { Apply(); });
}
