#pragma once

#include "framework/adv/ADVDebugLog.h"
#include "framework/adv/ADVFunctionProvider.h"
#include "framework/adv/script/ADVCommandParams.h"
#include "framework/adv/script/ADVScriptError.h"

namespace Orvel::ADV {

// One command of a script. It is made when the script is loaded, and may run any number of times.
class ADVCommandBase : public std::enable_shared_from_this<ADVCommandBase> {
public:
    static constexpr std::string_view MultipleTargetString = "＆";

    virtual ~ADVCommandBase() = default;

    virtual void DeclareParameters(ADVCommandParams&) {}
    // Once, when the parameters are set. There may be no play: scripts are also loaded to list their resources.
    virtual void Initialize() {}
    // Ends when the command's effect is over. Once the play has ended it starts nothing, and is cancelled.
    Task<> RunAsync();

    Ref<ADVFunctionProvider> FunctionProvider;
    ADVScriptPlace Place;

protected:
    static constexpr const char* Positional = ADVCommandParams::Positional;

    virtual Task<> DoCommandAsync() = 0;

    // Null when the play has no such service.
    template <class T> ADVFunctionProvider::Handle<T> Get() const
    {
        return FunctionProvider ? FunctionProvider->Get<T>() : nullptr;
    }
    template <class T> ADVFunctionProvider::Handle<T> Require() const
    {
        if (auto service = Get<T>())
            return service;
        throw ADVScriptError(Place, "The stage lacks what this command needs");
    }
    // For every wait that no view ends.
    CancelToken PlayToken() const { return FunctionProvider ? FunctionProvider->PlayToken() : CancelToken(); }
    bool IsPlayOver() const { return !FunctionProvider || PlayToken().IsCancelled(); }

    // The text as it is displayed: with the game's and the script's parameters filled in.
    std::string ConvertMessage(std::string text) const;
    // Starts the work for each of the names in "a＆b", and waits for all.
    static Task<> ForEachTarget(const std::string& names, const std::function<Task<>(const std::string&)>& work);
};

using ADVCommandList = std::vector<std::shared_ptr<ADVCommandBase>>;

// Owns the commands up to the matching "［@End：］".
class IADVCommandNest {
public:
    virtual ~IADVCommandNest() = default;

    // After Initialize.
    virtual void SetNestedCommands(ADVCommandList commands) { _nestedCommands = std::move(commands); }
    const ADVCommandList& NestedCommandList() const { return _nestedCommands; }

private:
    ADVCommandList _nestedCommands;
};

// May stand behind "＠" in the line of a message.
class IADVSubCommand {
public:
    virtual ~IADVSubCommand() = default;

    // Jumps to the end state, once for each run.
    virtual void DoCancelCommand()
    {
        if (const auto action = std::exchange(_cancelAction, nullptr))
            action().Forget();
    }

protected:
    // A command that takes time sets it when it runs: the same work in no time.
    std::function<Task<>()> _cancelAction;
};

// Has a formula.
class IADVCommandRefParams {
public:
    virtual ~IADVCommandRefParams() = default;
    virtual std::vector<std::string> ParamNames() const = 0;
};

// Needs a file that is downloaded before the play.
class IADVResourceRequiredCommand {
public:
    virtual ~IADVResourceRequiredCommand() = default;
    // Empty for none.
    virtual std::string GetResourcePath() const = 0;
};

namespace Detail {
using CommandFactory = std::shared_ptr<ADVCommandBase> (*)();
// All commands by their names in scripts.
std::map<std::string, CommandFactory>& CommandRegistry();
} // namespace Detail

// One line in the source file of each command.
#define REGISTER_ADV_COMMAND(Class, name)                                                                              \
    [[maybe_unused]] static const auto ENGINE_JOIN(registrationOf, Class) =                                            \
        ::Orvel::ADV::Detail::CommandRegistry().emplace(                                                               \
            name, []() -> std::shared_ptr<::Orvel::ADV::ADVCommandBase> { return std::make_shared<Class>(); })

} // namespace Orvel::ADV
