#pragma once

#include "framework/adv/script/ADVTrimmedLine.h"

#include <vector>

namespace Orvel::ADV {

// Finds the scenes and the directives, such as "include", in the text of a script file. The lines of the text must end
// in "\n", not in "\r\n".
namespace ADVScriptText {

struct SceneBlock {
    std::string Name;
    std::vector<ADVTrimmedLine> Lines;
};

// Returns the scenes, which are written as "{ Name … }". Exactly one white-space character must follow the opening
// brace.
std::vector<SceneBlock> CutScenes(std::string_view text);
// Returns the names in all directives "(@keyword a, b @)". Empty names are left out.
std::vector<std::string> DirectiveNames(std::string_view text, std::string_view keyword);

} // namespace ADVScriptText

} // namespace Orvel::ADV
