#pragma once

#include "tools/compose/score/Score.h"

namespace Compose {

// Adds one section to a score, line by line.
class SectionReader {
public:
    // Begins a section by its heading, such as "[NAME BARS = OTHER key+2 energy3 loud-20]".
    SectionReader(Score& score, std::string_view heading);

    void Read(std::string_view line, const std::string& place);

private:
    void ReadRow(const Words& words, std::string_view line, const std::string& place);
    void ReadMove(const Words& words);
    void ContinueRow(std::string_view line);
    void RemoveVoices(std::span<const std::string> names, bool removesTheOthers);

    const Song& _setup;
    ScoreSection* _section = nullptr;
    // What a line continues that has no name, but begins with a stroke (|).
    enum class Open { Nothing, Bars, Syllables } _open = Open::Nothing;
};

} // namespace Compose
