#pragma once

#include "assets/sound/OutgameSE.h"
#include "assets/sound/players/BGMPlayer.h"
#include "assets/sound/players/SingleAcbPlayer.h"
#include "core/Hook.h"

struct StampMaster;

// The players that the whole game shares. They are made at the first use, which also starts the sound.
class SoundPlayer {
public:
    static constexpr std::string_view BGMPrefix = "bgm/";
    static constexpr std::string_view DefaultBGMFileName = "bgm_0001";
    // How far the position of a song that was started with `PlayWithTimeStretch` is ahead of what is heard.
    static constexpr int TimeStretchLatencyMs = Playback::StretchPoolLeadMs;

    static inline Hook<void()> OnFirstUse;

    static Orvel::Sound::BGMPlayer& BGM();
    static Orvel::Sound::SingleAcbCuePlayer<OutgameSE>& SE();

    // Starts the player on the stretch pool, where it then stays.
    static Playback PlayWithTimeStretch(AudioPlayer& player);
    static void PlayStamp(const StampMaster* stamp);
    static void PlayMap(int id);

    // After a download: reads the sheets of interface, stamps and town map anew.
    static void ReloadPlayerAcb();
};
