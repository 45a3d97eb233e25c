#include "framework/adv/parameters/ADVScenarioParameterManager.h"

namespace Orvel::ADV {

using Parameters = ADVScenarioParameterManager;

Parameters::ParamType Parameters::GetFormulaParamType(std::string_view term)
{
    const std::size_t open = term.find_first_of("()");
    if (open != term.npos && open > 0 && term[open] == '(' && term.ends_with(')')
        && term.find_first_of("()", open + 1) == term.size() - 1)
        return ParamType::Function;
    if (!term.empty() && term.find_first_not_of("0123456789") == term.npos)
        return ParamType::Integer;
    if (term.size() >= 2 && term.starts_with('"') && term.ends_with('"'))
        return ParamType::String;
    return ParamType::Variable;
}

std::optional<Parameters::AssignFormula> Parameters::AssignFormula::Parse(const std::string& formulaStr)
{
    constexpr std::string_view Operators = "=+-"; // in the order of AssignOperatorType
    if (formulaStr.size() < 3)
        return std::nullopt;
    const std::size_t at = formulaStr.find_last_of(Operators, formulaStr.size() - 2);
    if (at == formulaStr.npos || at == 0)
        return std::nullopt;
    return AssignFormula{formulaStr.substr(0, at), formulaStr.substr(at + 1),
                         static_cast<AssignOperatorType>(Operators.find(formulaStr[at]))};
}

std::vector<std::string> Parameters::AssignFormula::ParamNames() const
{
    if (GetFormulaParamType(Expr) == ParamType::Variable)
        return {ParamName, Expr};
    return {ParamName};
}

std::optional<Parameters::CondFormula> Parameters::CondFormula::Parse(const std::string& formulaStr)
{
    constexpr std::string_view Characters = "!=<>";
    // in the order of CondOperatorType
    constexpr std::array<std::string_view, 6> Operators{"=", "!=", ">", "<", ">=", "<="};
    const std::size_t start = formulaStr.find_first_of(Characters, 1);
    if (start == formulaStr.npos)
        return std::nullopt;
    // The last character always belongs to the right side, even if it is an operator character.
    const std::size_t end = std::min(formulaStr.find_first_not_of(Characters, start), formulaStr.size() - 1);
    const auto found = std::ranges::find(Operators, std::string_view(formulaStr).substr(start, end - start));
    if (found == Operators.end())
        return std::nullopt;
    return CondFormula{formulaStr.substr(0, start), formulaStr.substr(end),
                       static_cast<CondOperatorType>(found - Operators.begin())};
}

std::vector<std::string> Parameters::CondFormula::ParamNames() const
{
    std::vector<std::string> names{Left, Right};
    std::erase_if(names, [](const std::string& term) { return GetFormulaParamType(term) != ParamType::Variable; });
    return names;
}

} // namespace Orvel::ADV
