#include "framework/adv/script/ADVCommandBase.h"

#include "framework/adv/ADVUtility.h"
#include "framework/adv/parameters/ADVInGameParameterManager.h"
#include "framework/adv/parameters/ADVMessageParameterManager.h"
#include "framework/adv/parameters/ADVScenarioParameterManager.h"

namespace Orvel::ADV {

Task<> ADVCommandBase::RunAsync()
{
    if (IsPlayOver())
        return CancelledTask();
    try {
        return DoCommandAsync();
    } catch (...) {
        return FailedTask(std::current_exception());
    }
}

std::string ADVCommandBase::ConvertMessage(std::string text) const
{
    if (const auto inGame = Get<ADVInGameParameterManager>())
        text = inGame->ConvertText(text);
    if (const auto scenario = Get<ADVScenarioParameterManager>())
        text = scenario->ReplaceWithParameter(text);
    if (const auto message = Get<ADVMessageParameterManager>())
        text = message->ConvertMessage(text).value_or(text);
    return text;
}

Task<> ADVCommandBase::ForEachTarget(const std::string& names, const std::function<Task<>(const std::string&)>& work)
{
    std::vector<Task<>> tasks;
    for (const std::string& name : ADVUtility::SplitOn(names, MultipleTargetString))
        tasks.push_back(work(name));
    return WhenAll(std::move(tasks));
}

std::map<std::string, Detail::CommandFactory>& Detail::CommandRegistry()
{
    static std::map<std::string, CommandFactory> registry;
    return registry;
}

} // namespace Orvel::ADV
