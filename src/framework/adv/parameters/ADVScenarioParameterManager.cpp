#include "framework/adv/parameters/ADVScenarioParameterManager.h"

#include "core/Strings.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVDebugLog.h"
#include "framework/adv/ADVUtility.h"

namespace Orvel::ADV {

Task<> ADVScenarioParameterManager::InitializeAsync()
{
    const std::optional<std::string> text = co_await ADVAssetLoader::LoadAsync<std::string>(GlobalParameterFileName);
    for (const std::string& line : ADVUtility::SplitNewline(text.value_or(""))) {
        if (const std::vector<std::string> pieces = Split(line, '='); pieces.size() > 1)
            SetParameter(pieces[0], pieces[1]);
    }
}

std::optional<std::string> ADVScenarioParameterManager::GetParameter(const std::string& paramName) const
{
    const auto found = _paramDictionary.find(paramName);
    return found == _paramDictionary.end() ? std::nullopt : found->second;
}

void ADVScenarioParameterManager::SetParameter(const std::string& paramName, std::optional<std::string> value)
{
    _paramDictionary[paramName] = std::move(value);
}

void ADVScenarioParameterManager::Evaluate(const AssignFormula& formula)
{
    const std::optional<std::string> value = ValueOf(formula.Expr);
    if (formula.OperatorType == AssignOperatorType::Assign)
        return SetParameter(formula.ParamName, value);

    const std::optional<std::string> present = GetParameter(formula.ParamName);
    if (!present)
        ADVDebugLog::LogError("パラメーターが見つかりません：" + formula.ParamName);
    const std::int64_t left = NumberOf(present), right = NumberOf(value);
    const std::int64_t result = formula.OperatorType == AssignOperatorType::Add ? left + right : left - right;
    SetParameter(formula.ParamName, std::to_string(static_cast<int>(result)));
}

bool ADVScenarioParameterManager::Evaluate(const std::optional<CondFormula>& formula) const
{
    if (!formula)
        return false;
    const std::optional<std::string> left = ValueOf(formula->Left), right = ValueOf(formula->Right);
    switch (formula->OperatorType) {
    case CondOperatorType::Equal:
        return left == right;
    case CondOperatorType::NotEqual:
        return left != right;
    case CondOperatorType::Large:
        return NumberOf(left) > NumberOf(right);
    case CondOperatorType::Small:
        return NumberOf(left) < NumberOf(right);
    case CondOperatorType::LargeOrEqual:
        return NumberOf(left) >= NumberOf(right);
    case CondOperatorType::SmallOrEqual:
        return NumberOf(left) <= NumberOf(right);
    }
    return false;
}

std::string ADVScenarioParameterManager::ReplaceWithParameter(const std::string& text) const
{
    constexpr std::string_view Open = "［", Close = "］";
    std::string result = text;
    for (std::size_t start = text.find(Open); start != text.npos;) {
        const std::size_t nameStart = start + Open.size(), end = text.find(Close, nameStart + 1);
        if (end == text.npos)
            break;
        const std::string name = text.substr(nameStart, end - nameStart);
        if (_paramDictionary.contains(name))
            result = ReplaceAll(result, "［" + name + "］", GetParameter(name).value_or(""));
        // A name contains no line break. If there is a line break before the next "］", this "［" is ordinary text. The
        // search then goes on directly behind it, because another "［" may come before that "］".
        start = text.find(Open, name.contains('\n') ? nameStart : end);
    }
    return result;
}

std::optional<std::string> ADVScenarioParameterManager::ValueOf(const std::string& term) const
{
    switch (GetFormulaParamType(term)) {
    case ParamType::Function:
        return Call(term);
    case ParamType::Integer:
        return term;
    case ParamType::String:
        return term.substr(1, term.size() - 2);
    case ParamType::Variable:
        break;
    }
    if (!_paramDictionary.contains(term))
        ADVDebugLog::LogError("パラメーターが見つかりません：" + term);
    return GetParameter(term);
}

std::optional<std::string> ADVScenarioParameterManager::Call(const std::string& term) const
{
    const std::size_t open = term.find('(');
    const std::string name = term.substr(0, open);
    const ParameterFunction function = FunctionResolver ? FunctionResolver->Eval(name) : nullptr;
    if (!function) {
        ADVDebugLog::LogError("解決出来ない関数名：" + name);
        return std::nullopt;
    }

    std::vector<std::string> arguments;
    for (const std::string& piece : Split(term.substr(open + 1, term.size() - open - 2), ',')) {
        if (piece.empty())
            continue;
        const std::optional<std::string> value = ValueOf(piece);
        if (!value) {
            ADVDebugLog::LogError("解決出来ない計算式：" + piece);
            return std::nullopt;
        }
        arguments.push_back(*value);
    }

    try {
        if (std::optional<std::string> result = function(arguments))
            return result;
    } catch (const std::exception& error) {
        ADVDebugLog::Log(error.what(), LogType::Exception);
    }
    ADVDebugLog::LogError("計算中にエラーが発生しました：" + term);
    return std::nullopt;
}

int ADVScenarioParameterManager::NumberOf(const std::optional<std::string>& value) const
{
    const std::optional<int> number = value ? ParseInt(*value) : 0;
    if (!number)
        ADVDebugLog::LogError(fmt::format("{:?} is not a whole number, so 0 is used instead", *value));
    return number.value_or(0);
}

} // namespace Orvel::ADV
