#include "ui/text/LocalizedRichText.h"

#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(LocalizedRichText, Label);

void LocalizedRichText::ApplyTextType()
{
    if (_textType != CommonTextType{})
        SetText(GetText(_textType));
}
