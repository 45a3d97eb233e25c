#pragma once

#include "shared/helpers/CommonTexts.h"

#include <string>

struct PopupText {
    PopupText(std::string given) : text(std::move(given)) {}
    PopupText(const char* given) : text(given) {}
    PopupText(CommonTextType type) : text(GetText(type)) {}

    std::string text;
};
