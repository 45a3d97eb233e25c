#include "features/support/CategoryCarousel.h"

#include "engine/text/Label.h"

REGISTER_COMPONENT(CategoryCarouselCell, LoopCellBase);
REGISTER_COMPONENT(CategoryCarousel, LoopListBase);

void CategoryCarouselCell::UpdateContent(const std::string& name)
{
    _active->SetActive(IsSelected());
    _inactive->SetActive(!IsSelected());
    for (const Ref<Label>& text : _categories)
        text->SetText(name);
}
