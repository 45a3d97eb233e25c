#include "framework/popup/PopupBlur.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/Graphic.h"
#include "framework/popup/PopupRoot.h"

#include <array>

REGISTER_COMPONENT(PopupBlur);

void PopupBlur::SetFades(bool fades)
{
    if (const auto group = _popupBackground->GetNode()->Get<CanvasGroup>())
        group->SetEnabled(fades);
}

void PopupBlur::OnWake()
{
    SetQuality(BlurQuality::_QUALITY_LOW);

    // The canvas stays disabled while the popup is being built, so that the popup is neither seen nor touched.
    // PopupRoot enables it when the popup is shown.
    GetNode()->Get<Canvas>()->SetEnabled(false);
    PopupRoot::EnsureExists();
}

void PopupBlur::SetQuality(BlurQuality quality)
{
    constexpr std::array Keywords{"_QUALITY_HIGH", "_QUALITY_MID", "_QUALITY_LOW"};
    for (int level = 0; const char* keyword : Keywords)
        _popupBackground->GetMaterial()->SetKeyword(keyword, level++ == std::to_underlying(quality));
}
