#include "framework/adv/commands/ADVCommandVoice.h"

#include "framework/adv/ADVSoundManager.h"
#include "framework/adv/message/ADVMessageManager.h"

namespace Orvel::ADV {

REGISTER_ADV_COMMAND(ADVCommandVoice, "音Voice");

Task<> ADVCommandVoice::DoCommandAsync()
{
    ADVDebugLog::Log("音Voice コマンドを実行: " + _cueName);
    const auto sound = Require<ADVSoundManager>();
    const auto messages = Require<ADVMessageManager>();
    messages->AddVoicePlayback(sound->PlayVoice(_cueName));
    messages->LastVoiceAction = [earlier = messages->LastVoiceAction, sound = Ref(sound.get()), cue = _cueName] {
        if (earlier)
            earlier();
        sound->PlayLogVoice(cue);
    };
    return {};
}

} // namespace Orvel::ADV
