#pragma once

#include "live/input/InputManager.h"
#include "live/notes/NoteManager.h"
#include "live/sound/LiveTimeline.h"
#include "live/sound/SoundManager.h"
#include "net/testing/LoggedInTest.h"

// The fixture for tests of the music, the notes and the input without the rest of a live. Its charts have only a few
// notes.
class DeskTest : public LoggedInTest {
protected:
    // The heights at which fingers touch the screen, in the coordinates of PlayArea.
    static constexpr float OnTheKeys = 0.3f;
    static constexpr float OnTheSlider = 0.1f;

    // Creates a song with 120 beats per minute and a constant sound level. The live plays the whole song. To play only
    // a part of it, change the start and end times in the result's Mix.
    static LiveSection Song(std::vector<NoteData> notes, float seconds = 8, float level = 0.5f);

    // Creates the music, the notes and the input, and starts the music.
    void Play(std::vector<LiveSection> sections);
    void Play(std::vector<NoteData> notes) { Play(std::vector{Song(std::move(notes))}); }
    // Runs frames, and stops just before the frame that is nearest to this time of the song.
    void Before(float time);

    // Puts a finger on the screen, moves it or lifts it. The game reacts in the next frame.
    static void Down(float lane, float height = OnTheKeys, int finger = 0);
    static void Move(float lane, float height = OnTheKeys, int finger = 0);
    static void Up(float lane, float height = OnTheKeys, int finger = 0);
    // Taps the lane in the frame nearest to this time, and returns two frames later.
    void TapLaneAt(float time, float lane);

    // The judgements since the last call, such as "0 Perfect", where 0 is the id of the note.
    std::vector<std::string> TakeJudgements() { return std::exchange(_judgements, {}); }

    Ref<SoundManager> _music;
    Ref<NoteManager> _notes;
    Ref<InputManager> _input;

private:
    Ref<Node> _desk;
    std::vector<std::string> _judgements;
};
