#pragma once

#include "engine/tasks/Task.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace Orvel::ADV {

using ParameterFunction = std::function<std::optional<std::string>(const std::vector<std::string>& arguments)>;

class IFunctionResolver {
public:
    virtual ~IFunctionResolver() = default;
    // Empty for an unknown name.
    virtual ParameterFunction Eval(const std::string& funcName) = 0;
};

// The variables of one play, all of them texts, and the formulas that set and test them.
// Formulas trim nothing: blanks belong to the names.
class ADVScenarioParameterManager : public std::enable_shared_from_this<ADVScenarioParameterManager> {
public:
    enum class ParamType { Variable, Integer, String, Function };
    enum class AssignOperatorType { Assign, Add, Sub };
    enum class CondOperatorType { Equal, NotEqual, Large, Small, LargeOrEqual, SmallOrEqual };

    struct AssignFormula {
        // "a=1", "a+1" or "a-b". It is cut at the last operator, so "a+=1" sets "a+".
        static std::optional<AssignFormula> Parse(const std::string& formulaStr);
        std::vector<std::string> ParamNames() const;

        std::string ParamName;
        std::string Expr;
        AssignOperatorType OperatorType = AssignOperatorType::Assign;
    };

    struct CondFormula {
        // Two terms around one of = != > < >= <=. It is cut at the first run of such characters.
        static std::optional<CondFormula> Parse(const std::string& formulaStr);
        std::vector<std::string> ParamNames() const;

        std::string Left;
        std::string Right;
        CondOperatorType OperatorType = CondOperatorType::Equal;
    };

    static constexpr const char* GlobalParameterFileName = "global_parameter_table.txt";
    static inline std::shared_ptr<IFunctionResolver> FunctionResolver;

    static ParamType GetFormulaParamType(std::string_view term);

    // Reads the global parameters.
    Task<> InitializeAsync();

    std::optional<std::string> GetParameter(const std::string& paramName) const;
    void SetParameter(const std::string& paramName, std::optional<std::string> value);

    // Where a number is needed, anything else is logged and counts as 0.
    void Evaluate(const AssignFormula& formula);
    bool Evaluate(const std::optional<CondFormula>& formula) const;

    // Puts the values in the place of "［name］". Unknown names stay.
    std::string ReplaceWithParameter(const std::string& text) const;

private:
    std::optional<std::string> ValueOf(const std::string& term) const;
    std::optional<std::string> Call(const std::string& term) const;
    int NumberOf(const std::optional<std::string>& value) const;

    std::map<std::string, std::optional<std::string>> _paramDictionary;
};

} // namespace Orvel::ADV
