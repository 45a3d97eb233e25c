#include "assets/sound/players/RodArudizu.h"

#include "core/Log.h"
#include "engine/audio/CueSheets.h"
#include "engine/tasks/Waits.h"
#include "shared/Config.h"

namespace Orvel::Sound {
namespace {

std::shared_ptr<const CueSheet> SheetOrNull(decltype(CueSheets::Open)* open, std::string_view name, std::uint64_t key)
{
    CueSheets::SetFolder(Config::Instance().SoundFilePath);
    try {
        return open(name, key);
    } catch (const std::exception& error) {
        LOG_ERROR("{}", error.what());
        return nullptr;
    }
}

} // namespace

std::shared_ptr<const CueSheet> RodArudizu::GetOrAddAcb(std::string_view cueSheetName, std::uint64_t encryptKey)
{
    return SheetOrNull(CueSheets::Open, cueSheetName, encryptKey);
}

std::shared_ptr<const CueSheet> RodArudizu::ReloadAcb(std::string_view cueSheetName, std::uint64_t encryptKey)
{
    return SheetOrNull(CueSheets::Reload, cueSheetName, encryptKey);
}

Task<> RodArudizu::WaitFinishedAsync(Playback playback, CancelToken token)
{
    return Until(Owner::Program(), [playback] { return playback.IsFinished(); }, std::move(token));
}

} // namespace Orvel::Sound
