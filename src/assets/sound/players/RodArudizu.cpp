#include "assets/sound/players/RodArudizu.h"

#include "core/Log.h"
#include "engine/audio/CueSheets.h"
#include "engine/tasks/Waits.h"
#include "shared/Config.h"

namespace Orvel::Sound {

std::shared_ptr<const CueSheet> RodArudizu::GetOrAddAcb(std::string_view cueSheetName, std::uint64_t encryptKey)
{
    if (auto sheet = CueSheets::Find(cueSheetName))
        return sheet;
    return UseAcb(cueSheetName, encryptKey);
}

std::shared_ptr<const CueSheet> RodArudizu::UseAcb(std::string_view cueSheetName, std::uint64_t encryptKey)
{
    CueSheets::SetFolder(Config::Instance().SoundFilePath);
    try {
        return CueSheets::Register(cueSheetName, encryptKey);
    } catch (const std::exception& error) {
        LOG_ERROR("{}", error.what());
        return nullptr;
    }
}

Task<> RodArudizu::WaitFinishedAsync(Playback playback, CancelToken token)
{
    return Until(Owner::Program(), [playback] { return playback.IsFinished(); }, std::move(token));
}

} // namespace Orvel::Sound
