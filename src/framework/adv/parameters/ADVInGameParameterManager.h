#pragma once

#include <functional>
#include <string>

namespace Orvel::ADV {

// Replaces each "【name】" in the texts of a story with a text from the game. The game sets a function, the rule, that
// returns the text for a name. Without any rule, the texts stay as they are.
class ADVInGameParameterManager {
public:
    // Returns the text for a name. An empty text means that the rule does not know the name.
    using Rule = std::function<std::string(const std::string& name)>;

    static constexpr std::string_view ConvertStartChar = "【";
    static constexpr std::string_view ConvertEndChar = "】";
    // The rule for all stories. If it does not know a name, the rule that was passed to the constructor is asked.
    static inline Rule ConvertCommonRule;

    explicit ADVInGameParameterManager(Rule convertLimitedRule) : _convertLimitedRule(std::move(convertLimitedRule)) {}

    std::string ConvertText(std::string_view text) const;

private:
    Rule _convertLimitedRule;
};

} // namespace Orvel::ADV
