#pragma once

#include "core/Format.h"
#include "shared/helpers/CommonTextType.h"

namespace CommonTextTypeExtensions {

// Returns the text from OverrideCommonTextMaster. If this table has no row for the type, returns the built-in text.
std::string GetText(CommonTextType type);

// Inserts the arguments into the text. If the placeholders in the text from OverrideCommonTextMaster do not fit the
// arguments, the built-in text is used. Throws std::invalid_argument when the built-in text does not fit either.
std::string FormatText(CommonTextType type, std::span<const FormatArgument> arguments);

template <class... Arguments> std::string Format(CommonTextType type, const Arguments&... arguments)
{
    return FormatText(type, std::initializer_list<FormatArgument>{FormatArgument(arguments)...});
}

} // namespace CommonTextTypeExtensions

// Short names for two functions that nearly every screen uses, as in GetText(CommonTextType::Close) and
// Format(CommonTextType::ClubOf, name).
using CommonTextTypeExtensions::Format;
using CommonTextTypeExtensions::GetText;
