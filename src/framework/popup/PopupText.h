#pragma once

#include "shared/helpers/CommonTexts.h"

#include <string>

// A text for a popup. It is made from a string, or from a CommonTextType, whose text is looked up.
struct PopupText {
    PopupText(std::string given) : text(std::move(given)) {}
    PopupText(const char* given) : text(given) {}
    PopupText(CommonTextType type) : text(GetText(type)) {}

    std::string text;
};
