#include "ui/cards/CardStackCountIcon.h"

#include "core/Numbers.h"

REGISTER_COMPONENT(CardStackCountIcon);

void CardStackCountIcon::Render(int stackCount)
{
    const std::shared_ptr<Picture> picture = At(*_stackCountSprites, stackCount - 1);
    _stackCount->SetPicture(picture);
    SetActive(picture != nullptr);
}
