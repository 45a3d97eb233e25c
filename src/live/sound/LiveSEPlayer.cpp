#include "live/sound/LiveSEPlayer.h"

#include "framework/appbase/Option.h"

LiveSEPlayer::LiveSEPlayer()
{
    constexpr int LoopCue = 1;
    for (std::size_t index = 0; index < _sePlayers.size(); ++index)
        _sePlayers[index].SetPan(-45 + 15 * static_cast<float>(index));
    _loopSePlayer.SetCue(_seAcb.Item(LiveSECategory::LongLoop), LoopCue);
}

void LiveSEPlayer::Play(int position, LiveSECategory category, Shared::Logic::Evaluation evaluation)
{
    AudioPlayer& player = _sePlayers.at(Option::Current().IsStereo ? position : _sePlayers.size() / 2);
    player.SetCue(_seAcb.Item(category), std::to_underlying(evaluation));
    player.Start();
}

void LiveSEPlayer::PlayLoop()
{
    if (_loopSeCount++ == 0)
        _loopSePlayer.Start();
}

void LiveSEPlayer::StopLoop()
{
    if (--_loopSeCount <= 0)
        Reset();
}

void LiveSEPlayer::Reset()
{
    _loopSeCount = 0;
    _loopSePlayer.Stop();
}
