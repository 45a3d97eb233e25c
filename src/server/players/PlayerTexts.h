#pragma once

#include "shared/helpers/CommonValueType.h"

#include <string_view>

namespace Server {

enum class Blank { Refused, Allowed };

// Call this for every text that a player has typed and the server stores. Refuses the call with StringLengthNotCorrect
// when the text is blank although it must not be, or has more characters than `maxLength` allows. Refuses it with
// StringNGWordIncluded when the text contains a word of content/server/RefusedWords.json or a character that cannot be
// shown.
void CheckPlayerText(std::string_view text, CommonValueType maxLength, Blank blank);

} // namespace Server
