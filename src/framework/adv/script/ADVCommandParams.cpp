#include "framework/adv/script/ADVCommandParams.h"

#include "core/Strings.h"
#include "framework/adv/ADVDebugLog.h"
#include "framework/adv/ADVUtility.h"

namespace Orvel::ADV {

namespace {

void ParseValue(std::string* field, const std::string& text)
{
    *field = text;
}

void ParseValue(int* field, const std::string& text)
{
    const std::optional<int> number = ParseInt(text);
    if (!number)
        throw std::invalid_argument(fmt::format("{:?} is not a whole number", text));
    *field = *number;
}

void ParseValue(float* field, const std::string& text)
{
    const std::optional<float> number = ParseFloat(text);
    if (!number || !std::isfinite(*number))
        throw std::invalid_argument(fmt::format("{:?} is not a number", text));
    *field = *number;
}

} // namespace

void ADVCommandParams::Read(const std::string& parameterText) const
{
    constexpr std::string_view Colon = "：";
    // When a command has only one parameter, its value may contain a "、".
    const std::vector<std::string> pieces =
        _paramFields.size() == 1 ? std::vector{parameterText} : ADVUtility::SplitOn(parameterText, "、");

    // The required parameters to which the script gives a value. The check below only compares their number. So if the
    // script sets one of them twice, the check does not notice that another is missing.
    std::vector<std::string> given;
    for (const std::string& piece : pieces) {
        const std::size_t colon = piece.find(Colon);
        const std::string key = ADVUtility::Trim(piece.substr(0, colon));
        const Parameter* parameter = Find(key);
        if (!parameter) {
            if (key != _commandName)
                ADVDebugLog::LogError("「" + _commandName + "」にて不明なパラメータがあります：" + key);
            continue;
        }
        if (colon == piece.npos)
            throw std::invalid_argument("\"：\" is missing after " + key);
        const std::string value = ADVUtility::Trim(piece.substr(colon + Colon.size()));
        if (!value.empty() || parameter->isRequired)
            std::visit([&value](auto* field) { ParseValue(field, value); }, parameter->field);
        if (!value.empty() && parameter->isRequired)
            given.push_back(key);
    }

    if (std::ssize(given) >= std::ranges::count(_paramFields, true, &Parameter::isRequired))
        return;
    for (const Parameter& parameter : _paramFields) {
        if (parameter.isRequired && std::ranges::count(given, parameter.key) == 0)
            ADVDebugLog::LogError("「" + _commandName + "」にて必須パラメータ「" + parameter.key + "」が存在しません");
    }
    throw std::invalid_argument("必須パラメータ不足");
}

const std::string* ADVCommandParams::TextOf(const std::string& key) const
{
    const Parameter* parameter = Find(key.empty() ? _commandName : key);
    std::string* const* text = parameter ? std::get_if<std::string*>(&parameter->field) : nullptr;
    return text ? *text : nullptr;
}

void ADVCommandParams::Add(const std::string& key, Field field, bool isRequired)
{
    const std::string& name = key.empty() ? _commandName : key;
    if (!Find(name))
        _paramFields.push_back({name, field, isRequired});
}

const ADVCommandParams::Parameter* ADVCommandParams::Find(const std::string& key) const
{
    const auto found = std::ranges::find(_paramFields, key, &Parameter::key);
    return found == _paramFields.end() ? nullptr : &*found;
}

} // namespace Orvel::ADV
