#pragma once

#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "net/testing/ScreenTest.h"

class SoundManager;

// The fixture of tests that play real charts against the server. Songs are not rendered for tests: silence of their
// length takes their place.
class LiveTest : public ScreenTest {
public:
    static void InstallSilentSong(int chartId);

protected:
    static constexpr int LessonEasy = 11;
    static constexpr int Easy = 1400011;
    // It has every kind of note, a halt and a rewind.
    static constexpr int Expert = 1400014;
    static constexpr float LongestLive = 400;

    using ScreenTest::ScreenTest;

    // Makes the charts playable, and gives a start that costs one stamina.
    std::shared_ptr<LiveStartInfo> Prepare(const std::vector<int>& chartIds);
    // Opens the solo live, and returns when its music has begun.
    void Start(std::shared_ptr<LiveStartInfo> info);
    void PlayUntil(float songTime);
    // Until the screen behind the live has opened.
    void PlayToTheEnd();

    Ref<SoundManager> _music;
    std::shared_ptr<LiveModel> _model;
};
