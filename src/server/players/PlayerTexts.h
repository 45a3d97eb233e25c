#pragma once

#include "shared/helpers/CommonValueType.h"

#include <string_view>

namespace Server {

enum class Blank { Refused, Allowed };

// For every text that a player types and the server keeps. Refuses the call with StringLengthNotCorrect when it is
// blank and must not be, or has more characters than the table allows, and with StringNGWordIncluded when it holds a
// word of content/server/RefusedWords.json or something that cannot be shown.
void CheckPlayerText(std::string_view text, CommonValueType maxLength, Blank blank);

} // namespace Server
