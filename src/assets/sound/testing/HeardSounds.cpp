#include "assets/sound/testing/HeardSounds.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/audio/Audio.h"
#include "engine/audio/mixer/Mixer.h"
#include "engine/audio/testing/TestSounds.h"

HeardSounds::HeardSounds()
{
    // Take() only finds sounds that are still playing, so all cues are endless.
    const Waveform silence = TestSounds::Level(0, 10);
    CueSheetBuilder bank;
    for (const OutgameSE se : EnumValues<OutgameSE>())
        bank.Add({.Id = std::to_underlying(se), .Category = SoundCategory::Interface, .IsEndless = true}, silence);
    TestSounds::InstallSheet("OutgameSE", bank.Build());
    SoundPlayer::SE().ReloadAcb();
}

std::vector<OutgameSE> HeardSounds::Take()
{
    const Mixer& mixer = Audio::GetMixer();
    const auto lock = mixer.Lock();
    std::vector<OutgameSE> sounds;
    for (const auto& voice : mixer.Voices()) {
        if (!voice->IsOver() && voice->PlayedCue().Category == SoundCategory::Interface) {
            sounds.push_back(static_cast<OutgameSE>(voice->PlayedCue().Id));
            voice->Stop();
        }
    }
    return sounds;
}
