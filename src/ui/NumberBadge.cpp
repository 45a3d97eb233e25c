#include "ui/NumberBadge.h"

REGISTER_COMPONENT(NumberBadge);

void NumberBadge::SetUp(int number)
{
    _text->SetNumber(number);
    GetNode()->SetActive(number > 0);
}
