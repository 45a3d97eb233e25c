#include "framework/adv/commands/ADVCommandSE.h"

#include "assets/sound/players/RodArudizu.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVSoundManager.h"

namespace Orvel::ADV {

REGISTER_ADV_COMMAND(ADVCommandSE, "音SE");

void ADVCommandSE::DeclareParameters(ADVCommandParams& params)
{
    params.Required(Positional, &_cueName);
    params.Optional("ループ", &_loop);
    params.Optional("終了待ち", &_waitFinish);
    params.Optional("ボリューム", &_volume);
}

Task<> ADVCommandSE::DoCommandAsync()
{
    ADVDebugLog::Log("音SE コマンドを実行");
    ADVDebugLog::Log("SE: " + _cueName);
    if (ADVPlayParams::Instance().ViewSpeed() <= 0)
        return {};
    const auto sound = Require<ADVSoundManager>();
    // Playing a sound effect also resets the fade time of the music to the default. This matters for the command
    // 音停止, which stops the music without setting a fade time: after a sound effect, the music fades out in the
    // default time, and not in the time that was set for the music before.
    sound->SetBGMFadeTime();
    ADVPlayParams::Instance().SeVolume.Set(_volume / 100.0f);
    if (_loop) {
        sound->PlayLoopSE(_cueName);
        return {};
    }
    const Playback playback = sound->PlaySE(_cueName);
    return _waitFinish ? Sound::RodArudizu::WaitFinishedAsync(playback, PlayToken()) : Task<>();
}

} // namespace Orvel::ADV
