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
    // For songs that were started with PlayWithTimeStretch(): how many milliseconds the position of the Playback is
    // ahead of what is heard.
    static constexpr int TimeStretchLatencyMs = Playback::StretchPoolLeadMs;

    static inline Hook<void()> OnFirstUse;

    static Orvel::Sound::BGMPlayer& BGM();
    static Orvel::Sound::SingleAcbCuePlayer<OutgameSE>& SE();

    // Starts `player` in the stretch pool, see AudioPlayer::UseStretchPool(). Sounds that `player` starts later also
    // belong to the pool. Despite its name, this function does not change the speed of the sound.
    static Playback PlayWithTimeStretch(AudioPlayer& player);
    static void PlayStamp(const StampMaster* stamp);
    static void PlayMap(int id);

    // Reads the cue sheets of the interface, the stamps and the town map again, because a download may have replaced
    // them.
    static void ReloadPlayerAcb();
};
