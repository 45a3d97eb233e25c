#pragma once

#include "shared/helpers/CommonValueType.h"

#include <string_view>

namespace Server {

enum class Blank { Refused, Allowed };

// Call this for every text that a player has typed and the server stores. Refuses the call with:
// - StringLengthNotCorrect if the text is longer than `maxLength` allows, or is blank and `blank` is Refused
// - StringNGWordIncluded if it has a word of content/server/RefusedWords.json or a control character, or is not valid
//   UTF-8
void CheckPlayerText(std::string_view text, CommonValueType maxLength, Blank blank);

} // namespace Server
