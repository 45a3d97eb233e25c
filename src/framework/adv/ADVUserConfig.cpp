#include "framework/adv/ADVUserConfig.h"

namespace Orvel::ADV {

const RecordTable<ADVUserConfig>& ADVUserConfig::Describe()
{
    static const RecordTable<ADVUserConfig> table{
        "ADVUserConfig",
        {"VoiceVolume", &ADVUserConfig::VoiceVolume},
        {"BgmVolume", &ADVUserConfig::BgmVolume},
        {"SeVolume", &ADVUserConfig::SeVolume},
        {"VoiceMute", &ADVUserConfig::VoiceMute},
        {"BgmMute", &ADVUserConfig::BgmMute},
        {"SeMute", &ADVUserConfig::SeMute},
        {"Auto", &ADVUserConfig::Auto},
        {"TextSpeed", &ADVUserConfig::TextSpeed},
    };
    return table;
}

} // namespace Orvel::ADV
