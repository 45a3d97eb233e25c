#pragma once

#include "tools/compose/score/Song.h"

namespace Compose {

// Turns one line of a score into notes, bar by bar, and adds them to the voice that plays this line.
class NoteWriter {
public:
    // The song must already have all its chords. `lastVoicing` has the pitches of the last chord that the voice has
    // played, even in an earlier line. For its next chord, the voice plays pitches near these.
    NoteWriter(const Song& song, Voice& voice, int key, const Words& syllables, std::vector<int>& lastVoicing);

    void WriteBar(std::string_view bar, double beat);
    void RestartSyllables() { _syllableCount = 0; }

private:
    void WriteNotes(std::string_view place, double beat, double length);
    void HoldUntil(double beat);
    std::vector<int> WrittenPitches(std::string_view text) const;
    float VelocityOf(char mark, bool isStressed, double beat) const;

    const Song& _song;
    Voice& _voice;
    int _key;
    const Words& _syllables;
    std::vector<int>& _lastVoicing;
    std::size_t _syllableCount = 0;
    std::size_t _soundingCount = 0; // how many notes are sounding, such as 3 in a chord; a "-" makes all of them longer
};

} // namespace Compose
