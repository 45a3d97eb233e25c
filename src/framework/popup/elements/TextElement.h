#pragma once

#include "framework/popup/elements/BaseElement.h"
#include "framework/popup/elements/ElementBuilder.h"
#include "framework/ui/TextBase.h"

namespace Orvel::Popup {

class TextElement : public BaseElement {
public:
    class Builder : public ElementBuilderBase<TextElement> {
    public:
        explicit Builder(std::string text);
    };

    Ref<UI::TextBase> Text() const { return _text; }

private:
    Wired<UI::TextBase> _text{this, "_text"};
};

} // namespace Orvel::Popup
