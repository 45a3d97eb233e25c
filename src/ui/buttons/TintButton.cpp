#include "ui/buttons/TintButton.h"

#include "engine/graphics/Graphic.h"

REGISTER_COMPONENT(TintButton, SingleTouchButton);

void TintButton::OnWake()
{
    SetTinted(GetNode()->FindAll<Graphic>(WithInactive));
}
