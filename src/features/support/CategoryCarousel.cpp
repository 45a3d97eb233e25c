#include "features/support/CategoryCarousel.h"

#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"

REGISTER_COMPONENT(CategoryCarouselCell, LoopCellBase);
REGISTER_COMPONENT(CategoryCarousel, LoopListBase);

void CategoryCarousel::OnWake()
{
    OnScroll().Subscribe(this, [this] { KeepInView(); });
}

void CategoryCarousel::KeepInView()
{
    const float middle = static_cast<float>(Count() - 1) / 2;
    _row->SetX(Loops() ? 0 : (Position() - middle) * Pitch());
}

void CategoryCarouselCell::UpdateContent(const std::string& name)
{
    _active->SetActive(IsSelected());
    _inactive->SetActive(!IsSelected());
    for (const Ref<Label>& text : _categories)
        text->SetText(name);
}
