#pragma once

#include "tools/compose/score/Song.h"

namespace Compose {

// The instruments that all scores share. Each is defined by a line "NAME KIND knob=value…". KIND can also be the name
// of an earlier recipe.
class Recipes {
public:
    static Recipes Parse(std::string_view text, const std::string& fileName);

    // Makes a voice from the words "NAME RECIPE knob=value…". Throws when there is no such recipe.
    Voice MakeVoice(std::span<const std::string> words) const;

private:
    std::map<std::string, Voice> _voices;
};

} // namespace Compose
