#pragma once

#include "framework/popup/elements/BaseElement.h"
#include "framework/ui/TextBase.h"

// A popup's message with a warning line below it.
class TextWithAttentionElement : public Orvel::Popup::BaseElement {
public:
    // If `attention` is empty, the warning line takes no space.
    void Render(std::string_view text, std::string_view attention);

private:
    Wired<Orvel::UI::TextBase> _text{this, "_text"};
    Wired<Orvel::UI::TextBase> _attention{this, "_attention"};
};
