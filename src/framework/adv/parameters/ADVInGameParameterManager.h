#pragma once

#include <functional>
#include <string>

namespace Orvel::ADV {

// Lets the game fill in "【name】" in the texts of a story. Without a rule they stay as they are.
class ADVInGameParameterManager {
public:
    // Gives an empty text for a name that it does not know.
    using Rule = std::function<std::string(const std::string& name)>;

    static constexpr std::string_view ConvertStartChar = "【";
    static constexpr std::string_view ConvertEndChar = "】";
    // For all plays; it is asked first.
    static inline Rule ConvertCommonRule;

    explicit ADVInGameParameterManager(Rule convertLimitedRule) : _convertLimitedRule(std::move(convertLimitedRule)) {}

    std::string ConvertText(std::string_view text) const;

private:
    Rule _convertLimitedRule;
};

} // namespace Orvel::ADV
