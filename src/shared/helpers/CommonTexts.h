#pragma once

#include "core/Format.h"
#include "shared/helpers/CommonTextType.h"

namespace CommonTextTypeExtensions {

// The row of OverrideCommonTextMaster if there is one, else the built-in text.
std::string GetText(CommonTextType type);

// An override whose placeholders do not fit the arguments is passed over for the built-in text. Throws
// std::invalid_argument when that does not fit either.
std::string FormatText(CommonTextType type, std::span<const FormatArgument> arguments);

template <class... Arguments> std::string Format(CommonTextType type, const Arguments&... arguments)
{
    return FormatText(type, std::initializer_list<FormatArgument>{FormatArgument(arguments)...});
}

} // namespace CommonTextTypeExtensions

// Nearly every screen needs these two: GetText(CommonTextType::Close), Format(CommonTextType::ClubOf, name).
using CommonTextTypeExtensions::Format;
using CommonTextTypeExtensions::GetText;
