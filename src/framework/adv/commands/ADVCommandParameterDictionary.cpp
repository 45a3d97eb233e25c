#include "framework/adv/commands/ADVCommandParameterDictionary.h"

#include "core/Strings.h"
#include "framework/adv/ADVTable.h"

#include <map>

namespace Orvel::Addons::Live2D {
namespace {

using Words = std::map<std::string, float>;

constexpr std::string_view NumberMark = "数値=";

const Words Positions{
    {"1", -0.75f}, {"１", -0.75f}, {"2", -0.25f}, {"２", -0.25f},      {"3", 0.25f},
    {"３", 0.25f}, {"4", 0.75f},   {"４", 0.75f}, {"左", -0.3f},       {"右", 0.3f},
    {"中央", 0},   {"左端", -1},   {"右端", 1},   {"画面外左", -1.5f}, {"画面外右", 1.5f},
};
const Words Scales{{"ロング", 1}, {"ミディアム", 1.2f}, {"アップ", 1.5f}};
const Words Speeds{{"中", 2000}, {"遅", 1500}, {"速", 2500}, {"早", 2500}};

float ValueOr(const Words& words, const std::string& word, float value)
{
    const auto found = words.find(word);
    return found == words.end() ? value : found->second;
}

std::optional<float> Number(const std::string& posString)
{
    return posString.starts_with(NumberMark) ? ParseFloat(posString.substr(NumberMark.size())) : std::nullopt;
}

std::optional<Ease> FindEase(const std::string& easeString)
{
    if (easeString == "線形" || easeString == "linear")
        return Ease::Linear;
    const std::optional<Ease> ease = ParseEnum<Ease>(easeString);
    return ease && *ease >= Ease::Linear && *ease <= Ease::InOutBounce ? ease : std::nullopt;
}

} // namespace

float ADVCommandParameterDictionary::GetCanvasPosX(const std::string& posString, float canvasWidth)
{
    return canvasWidth / 2 * Number(posString).value_or(ValueOr(Positions, posString, 0));
}

float ADVCommandParameterDictionary::GetCanvasPosY(const std::string& objName, const std::string& scaleString,
                                                   float characterDisplayPosY, float canvasHeight)
{
    const bool isMedium = scaleString == "ミディアム";
    if (!isMedium && scaleString != "アップ")
        return characterDisplayPosY;
    float faceOffset = 0;
    for (const auto& [key, position] : ADV::ADVTable::CharacterFacePosition()) {
        if (objName.contains(key)) {
            faceOffset = position.y;
            break;
        }
    }
    return characterDisplayPosY + (isMedium ? 0.05f : -0.4f) * canvasHeight / 2
           - faceOffset * GetScaleValue(scaleString);
}

float ADVCommandParameterDictionary::GetScaleValue(const std::string& scaleString)
{
    return ValueOr(Scales, scaleString, 1);
}

float ADVCommandParameterDictionary::GetSpeedValue(const std::string& speedString)
{
    return ValueOr(Speeds, speedString, 2000);
}

Ease ADVCommandParameterDictionary::GetEaseEnum(const std::string& easeString)
{
    return FindEase(easeString).value_or(Ease::Linear);
}

bool ADVCommandParameterDictionary::IsPosition(const std::string& posString)
{
    return Positions.contains(posString) || Number(posString);
}

bool ADVCommandParameterDictionary::IsScale(const std::string& scaleString)
{
    return Scales.contains(scaleString);
}

bool ADVCommandParameterDictionary::IsSpeed(const std::string& speedString)
{
    return Speeds.contains(speedString);
}

bool ADVCommandParameterDictionary::IsEase(const std::string& easeString)
{
    return FindEase(easeString).has_value();
}

} // namespace Orvel::Addons::Live2D
