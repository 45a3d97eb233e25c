#include "ui/screen/AspectKeepScaler.h"

#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(AspectKeepScaler);

void AspectKeepScaler::OnWake()
{
    _originalScale = GetRect()->Scale();
}

void AspectKeepScaler::Update()
{
    if (std::exchange(_appliedScale, *Scale) != Scale)
        GetRect()->SetScale(_originalScale * *Scale);
}
