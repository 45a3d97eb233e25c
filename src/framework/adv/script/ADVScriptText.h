#pragma once

#include "framework/adv/script/ADVTrimmedLine.h"

#include <vector>

namespace Orvel::ADV {

// What a script file holds around its commands. Both take a text whose lines end in "\n".
namespace ADVScriptText {

struct SceneBlock {
    std::string Name;
    std::vector<ADVTrimmedLine> Lines;
};

// The blocks "{ Name … }", with exactly one white-space character after the brace.
std::vector<SceneBlock> CutScenes(std::string_view text);
// The names in all "(@keyword a, b @)", without empty ones.
std::vector<std::string> DirectiveNames(std::string_view text, std::string_view keyword);

} // namespace ADVScriptText

} // namespace Orvel::ADV
