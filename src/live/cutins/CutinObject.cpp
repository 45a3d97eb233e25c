#include "live/cutins/CutinObject.h"

REGISTER_COMPONENT(CutinObject);

void CutinObject::Show(const Guest& guest)
{
    for (const Ref<Sprite>& renderer : _cardRenderers)
        renderer->SetPicture(guest.Figure);
    _nameRenderer->SetPicture(guest.Name);
    for (const Ref<Sprite>& sprite : _inUnitColor)
        sprite->SetColor(guest.UnitColor.WithAlpha(sprite->Alpha()));
    SetActive(true);
    _animation->Play("Cutin_Show");
}

void CutinObject::Hide()
{
    if (GetNode()->IsActive())
        _animation->Play("Cutin_Hide");
}
