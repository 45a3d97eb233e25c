#pragma once

#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "net/testing/ScreenTest.h"

class SoundManager;

// The fixture for tests that play real charts against the server. Tests do not have the sound files of the songs. Each
// song is replaced by silence that is as long as its chart.
class LiveTest : public ScreenTest {
public:
    static void InstallSilentSong(int chartId);

protected:
    static constexpr int LessonEasy = 11;
    static constexpr int Easy = 1400011;
    // This chart has every kind of note, and places where the notes halt or run backwards.
    static constexpr int Expert = 1400014;
    static constexpr float LongestLive = 400;

    using ScreenTest::ScreenTest;

    // Makes the charts playable for the player, and returns a LiveStartInfo for them that costs one stamina.
    std::shared_ptr<LiveStartInfo> Prepare(const std::vector<int>& chartIds);
    // Opens the solo live, and returns when its music has begun.
    void Start(std::shared_ptr<LiveStartInfo> info);
    void PlayUntil(float songTime);
    // Steps until the live has ended and the screen after it has opened.
    void PlayToTheEnd();

    Ref<SoundManager> _music;
    std::shared_ptr<LiveModel> _model;
};
