#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// The buses that every mixer has.
namespace BusName {
inline constexpr std::string_view Master = "MasterOut";
inline constexpr std::string_view MixEcho = "ECHO_MIX";
inline constexpr std::string_view VoiceReverb = "REVERB_VOICE";
} // namespace BusName

// How the mixer plays a sound. The setters of AudioPlayer explain the values.
struct VoiceParameters {
    struct Filter {
        float Frequency;
        float Quality;
    };

    float PanDegrees = 0;
    float StretchRatio = 1;
    std::optional<Filter> HighPass;
    std::map<std::string, float, std::less<>> Sends{{std::string(BusName::Master), 1.0f}};
};

} // namespace Engine
