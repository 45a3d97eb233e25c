#include "assets/sound/SoundPlayer.h"

#include "master/profile/ProfileMasters.h"

namespace {

using namespace Orvel::Sound;

constexpr int MusicFadeMs = 500;

struct Players {
    Players()
    {
        SoundPlayer::OnFirstUse();
        Music.SetFadeTime(MusicFadeMs);
    }

    BGMPlayer Music;
    SingleAcbCuePlayer<OutgameSE> Interface{"OutgameSE"};
    SingleAcbPlayer Stamps{"voice/stamp"};
    SingleAcbPlayer Map{"voice/mapsound"};
};

// Never destroyed, because other objects may still play a sound while they are destroyed at the program's end.
Players* thePlayers = nullptr;

Players& ThePlayers()
{
    if (!thePlayers)
        thePlayers = new Players;
    return *thePlayers;
}

} // namespace

BGMPlayer& SoundPlayer::BGM()
{
    return ThePlayers().Music;
}

SingleAcbCuePlayer<OutgameSE>& SoundPlayer::SE()
{
    return ThePlayers().Interface;
}

Playback SoundPlayer::PlayWithTimeStretch(AudioPlayer& player)
{
    player.UseStretchPool();
    return player.Start();
}

void SoundPlayer::PlayStamp(const StampMaster* stamp)
{
    if (stamp && stamp->HasVoice)
        ThePlayers().Stamps.Play(fmt::format("Stamp_{}", stamp->Id));
}

void SoundPlayer::PlayMap(int id)
{
    ThePlayers().Map.Play(fmt::format("MapSound_{}", id));
}

void SoundPlayer::ReloadPlayerAcb()
{
    if (!thePlayers) {
        ThePlayers(); // creating the players reads the newest cue sheets
        return;
    }
    thePlayers->Interface.ReloadAcb();
    thePlayers->Stamps.ReloadAcb();
    thePlayers->Map.ReloadAcb();
}
