#include "features/story/AdvHelper.h"

#include "framework/adv/ADVFolderPath.h"
#include "shared/Config.h"

#include <filesystem>

bool AdvHelper::IsVoiceResource(const std::string& resourcePath)
{
    return std::filesystem::path(resourcePath).parent_path()
           == Orvel::Config::Instance().SoundFilePath + "/" + Orvel::ADV::ADVFolderPath::VoiceFolderPath;
}
