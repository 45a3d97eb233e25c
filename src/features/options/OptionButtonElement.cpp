#include "features/options/OptionButtonElement.h"

REGISTER_COMPONENT(OptionButtonElement);

void OptionButtonElement::Initialize()
{
    const Ref<Node> content = GetNode()->Parent();
    const Ref<Node> window = content->Parent()->Parent();
    GetNode()->SetParent(window);
    GetRect()->SetPosition(_defaultPosition);
}
