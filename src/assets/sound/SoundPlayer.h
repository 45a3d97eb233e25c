#pragma once

#include "assets/sound/OutgameSE.h"
#include "assets/sound/players/BGMPlayer.h"
#include "assets/sound/players/SingleAcbPlayer.h"
#include "core/Hook.h"

struct StampMaster;

// The sound players that the whole game shares. The first use creates them, and starts the sound system.
class SoundPlayer {
public:
    static constexpr std::string_view BGMPrefix = "bgm/";
    static constexpr std::string_view DefaultBGMFileName = "bgm_0001";
    // For a song that was started with PlayWithTimeStretch(), the position of its Playback is this many milliseconds
    // ahead of what is heard.
    static constexpr int TimeStretchLatencyMs = Playback::StretchPoolLeadMs;

    static inline Hook<void()> OnFirstUse;

    static Orvel::Sound::BGMPlayer& BGM();
    static Orvel::Sound::SingleAcbCuePlayer<OutgameSE>& SE();

    // Calls UseStretchPool() on the player and starts it. All later starts of this player use the stretch pool too.
    static Playback PlayWithTimeStretch(AudioPlayer& player);
    static void PlayStamp(const StampMaster* stamp);
    static void PlayMap(int id);

    // Reads the cue sheets of the interface, the stamps and the town map again, because a download may have replaced
    // them.
    static void ReloadPlayerAcb();
};
