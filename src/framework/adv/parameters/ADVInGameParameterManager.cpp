#include "framework/adv/parameters/ADVInGameParameterManager.h"

#include "core/Strings.h"

namespace Orvel::ADV {

std::string ADVInGameParameterManager::ConvertText(std::string_view text) const
{
    std::string result;
    while (ConvertCommonRule || _convertLimitedRule) {
        const std::size_t start = text.find(ConvertStartChar), end = text.find(ConvertEndChar, start);
        if (end == text.npos)
            break;
        const std::string name = ReplaceAll(text.substr(start, end - start), ConvertStartChar, "");
        std::string value = ConvertCommonRule ? ConvertCommonRule(name) : "";
        if (value.empty() && _convertLimitedRule)
            value = _convertLimitedRule(name);
        result.append(text.substr(0, start)).append(value);
        text.remove_prefix(end + ConvertEndChar.size());
    }
    return result.append(text);
}

} // namespace Orvel::ADV
