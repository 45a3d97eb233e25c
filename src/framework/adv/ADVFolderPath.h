#pragma once

#include <fmt/format.h>
#include <string>

namespace Orvel::ADV {

// The folders that hold the files of stories. There is none for the figures of characters, for items and for effects,
// because these are found by their names alone.
struct ADVFolderPath {
    static constexpr const char* InstanceTemplate = "ADV";
    static inline const std::string BackgroundFolderPath = "adv/ondemand/background";
    static inline const std::string ScenarioDataFolderPath = "adv/ondemand/scenario";
    static inline const std::string TableFolderPath = "adv/settings";
    static inline const std::string CharacterIconFolderPath = "adv/ondemand/chara_icon";
    static inline const std::string BGMFolderPath = "adv/ondemand/bgm";
    static inline const std::string VoiceFolderPath = "adv/ondemand/voice";
    static inline const std::string SEFolderPath = "adv/se";

    static std::string GetCharacterIconPath(int characterId)
    {
        return fmt::format("{}/adv_icon_{:03}.png", CharacterIconFolderPath, characterId);
    }
};

} // namespace Orvel::ADV
