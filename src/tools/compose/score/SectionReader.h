#pragma once

#include "tools/compose/score/Score.h"

namespace Compose {

// Adds one section to a score, line by line.
class SectionReader {
public:
    // Begins a section. `heading` is its first line, such as "[hook2 8 = hook key+2 energy3 loud-20]". This section is
    // called "hook2", has 8 bars, and begins as a copy of the section "hook".
    SectionReader(Score& score, std::string_view heading);

    void Read(std::string_view line, const std::string& place);

private:
    void ReadRow(const Words& words, std::string_view line, const std::string& place);
    void ReadMove(const Words& words);
    void ContinueRow(std::string_view line);
    void RemoveVoices(std::span<const std::string> names, bool removesTheOthers);

    const Song& _setup;
    ScoreSection* _section = nullptr;
    // A line that begins with "|" continues the line before it. This tells what that earlier line contained: bars,
    // syllables, or something that cannot be continued.
    enum class Open { Nothing, Bars, Syllables } _open = Open::Nothing;
};

} // namespace Compose
