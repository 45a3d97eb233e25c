#pragma once

#include "engine/text/Label.h"
#include "shared/helpers/CommonTextType.h"

// A label that shows one of the common texts: <LocalizedRichText _textType="Close"/>. Without a `_textType`, it keeps
// the text from the layout.
class LocalizedRichText : public Label {
public:
    CommonTextType TextType() const { return _textType; }
    void ApplyTextType();

protected:
    void OnWake() override { ApplyTextType(); }

private:
    Setting<CommonTextType> _textType{this, "_textType"};
};
