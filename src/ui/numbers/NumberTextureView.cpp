#include "ui/numbers/NumberTextureView.h"

#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(NumberTextureView);

void NumberTextureView::SetValue(int number)
{
    int rest = std::max(number, 0);
    int drawnSlots = 0;
    for (const Ref<Image>& slot : _images) {
        const std::shared_ptr<Picture>& picture = drawnSlots == 0 || rest > 0 ? _sprites->at(rest % 10) : *_emptySprite;
        slot->SetEnabled(picture != nullptr);
        if (!picture)
            continue;
        slot->SetPicture(picture);
        rest /= 10;
        ++drawnSlots;
    }
    if (_shiftWidth != 0)
        _container->SetX(_shiftWidth * static_cast<float>(drawnSlots - 1));
}
