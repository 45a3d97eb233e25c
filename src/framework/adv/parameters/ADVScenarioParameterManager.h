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
    // Returns null when there is no function of that name.
    virtual ParameterFunction Eval(const std::string& funcName) = 0;
};

// Holds the variables of one play, and evaluates the formulas that set and test them. All values are stored as texts,
// even numbers. Spaces in a formula are not removed: they count as part of the names.
class ADVScenarioParameterManager : public std::enable_shared_from_this<ADVScenarioParameterManager> {
public:
    enum class ParamType { Variable, Integer, String, Function };
    enum class AssignOperatorType { Assign, Add, Sub };
    enum class CondOperatorType { Equal, NotEqual, Large, Small, LargeOrEqual, SmallOrEqual };

    struct AssignFormula {
        // Reads "a=1", "a+1" (which adds 1 to a) or "a-b". The formula is split at its last operator, so "a+=1" sets a
        // variable named "a+".
        static std::optional<AssignFormula> Parse(const std::string& formulaStr);
        std::vector<std::string> ParamNames() const;

        std::string ParamName;
        std::string Expr;
        AssignOperatorType OperatorType = AssignOperatorType::Assign;
    };

    struct CondFormula {
        // Reads two terms with one of = != > < >= <= between them. If the formula contains several operators, it is
        // split at the first one.
        static std::optional<CondFormula> Parse(const std::string& formulaStr);
        std::vector<std::string> ParamNames() const;

        std::string Left;
        std::string Right;
        CondOperatorType OperatorType = CondOperatorType::Equal;
    };

    static constexpr const char* GlobalParameterFileName = "global_parameter_table.txt";
    static inline std::shared_ptr<IFunctionResolver> FunctionResolver;

    static ParamType GetFormulaParamType(std::string_view term);

    // Sets the variables that are listed in GlobalParameterFileName, a file with lines "name=value".
    Task<> InitializeAsync();

    std::optional<std::string> GetParameter(const std::string& paramName) const;
    void SetParameter(const std::string& paramName, std::optional<std::string> value);

    // If a formula needs a number, but a value is not a whole number, an error is logged, and the formula uses 0
    // instead.
    void Evaluate(const AssignFormula& formula);
    bool Evaluate(const std::optional<CondFormula>& formula) const;

    // Replaces each "［name］" with the value of that variable. Unknown names stay as they are.
    std::string ReplaceWithParameter(const std::string& text) const;

private:
    std::optional<std::string> ValueOf(const std::string& term) const;
    std::optional<std::string> Call(const std::string& term) const;
    int NumberOf(const std::optional<std::string>& value) const;

    std::map<std::string, std::optional<std::string>> _paramDictionary;
};

} // namespace Orvel::ADV
