#pragma once

#include "live/input/InputManager.h"
#include "live/notes/NoteManager.h"
#include "live/sound/LiveTimeline.h"
#include "live/sound/SoundManager.h"
#include "net/testing/LoggedInTest.h"

// The fixture of tests of music, notes and input by themselves, with charts of a few notes.
class DeskTest : public LoggedInTest {
protected:
    // Heights in the play area.
    static constexpr float OnTheKeys = 0.3f;
    static constexpr float OnTheSlider = 0.1f;

    // A song at 120 beats a minute that holds one level, played whole unless Mix is changed.
    static LiveSection Song(std::vector<NoteData> notes, float seconds = 8, float level = 0.5f);

    // Sets the desk up and starts the music.
    void Play(std::vector<LiveSection> sections);
    void Play(std::vector<NoteData> notes) { Play(std::vector{Song(std::move(notes))}); }
    // Steps until the coming frame is the one that is nearest to that time.
    void Before(float time);

    // Each shows in the coming frame.
    static void Down(float lane, float height = OnTheKeys, int finger = 0);
    static void Move(float lane, float height = OnTheKeys, int finger = 0);
    static void Up(float lane, float height = OnTheKeys, int finger = 0);
    // Takes two frames.
    void TapLaneAt(float time, float lane);

    // Since the last call: "0 Perfect", with the note's id.
    std::vector<std::string> TakeJudgements() { return std::exchange(_judgements, {}); }

    Ref<SoundManager> _music;
    Ref<NoteManager> _notes;
    Ref<InputManager> _input;

private:
    Ref<Node> _desk;
    std::vector<std::string> _judgements;
};
