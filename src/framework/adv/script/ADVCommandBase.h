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
    // Called once, after the parameters have been set. FunctionProvider is null when the script is loaded but not
    // played, for example to find out which files it needs.
    virtual void Initialize() {}
    // Runs the command. The task ends when the next command may start. When the play has already ended, the command
    // does not start and the task is cancelled.
    Task<> RunAsync();

    Ref<ADVFunctionProvider> FunctionProvider;
    ADVScriptPlace Place;

protected:
    static constexpr const char* Positional = ADVCommandParams::Positional;

    virtual Task<> DoCommandAsync() = 0;

    // Returns an object of the current play by its type, such as the ADVSoundManager. Null when the play has no such
    // object.
    template <class T> ADVFunctionProvider::Handle<T> Get() const
    {
        return FunctionProvider ? FunctionProvider->Get<T>() : nullptr;
    }
    template <class T> ADVFunctionProvider::Handle<T> Require() const
    {
        if (auto service = Get<T>())
            return service;
        throw ADVScriptError(Place,
                             "This command does not work here, because a part of the stage that it needs is missing");
    }
    // Cancelled when the play ends. Pass this token to every wait, so that the wait ends with the play. A wait for a
    // view of the stage does not need it, because it ends when the view is destroyed.
    CancelToken PlayToken() const { return FunctionProvider ? FunctionProvider->PlayToken() : CancelToken(); }
    bool IsPlayOver() const { return !FunctionProvider || PlayToken().IsCancelled(); }

    // Returns the text as it is displayed. Each "【name】" is replaced with the text that the game supplies for this
    // name, see ADVInGameParameterManager. Each "［name］" is replaced with the value of this variable of the script.
    std::string ConvertMessage(std::string text) const;
    // Calls `work` for each of the names in a list like "a＆b". The task ends when all of the work is done.
    static Task<> ForEachTarget(const std::string& names, const std::function<Task<>(const std::string&)>& work);
};

using ADVCommandList = std::vector<std::shared_ptr<ADVCommandBase>>;

// Interface of commands that contain a block, which reaches up to the matching "［@End：］".
class IADVCommandNest {
public:
    virtual ~IADVCommandNest() = default;

    // Called after Initialize().
    virtual void SetNestedCommands(ADVCommandList commands) { _nestedCommands = std::move(commands); }
    const ADVCommandList& NestedCommandList() const { return _nestedCommands; }

private:
    ADVCommandList _nestedCommands;
};

// Interface of commands that may follow a "＠" in the line of a message.
class IADVSubCommand {
public:
    virtual ~IADVSubCommand() = default;

    // Makes the effect of a running command jump to its end state. A second call has no effect until the command has
    // run again.
    virtual void DoCancelCommand()
    {
        if (const auto action = std::exchange(_cancelAction, nullptr))
            action().Forget();
    }

protected:
    // Brings about the end state of the command's effect at once. Commands that support this set the function whenever
    // they run. For all other commands it is null.
    std::function<Task<>()> _cancelAction;
};

// Interface of commands that have a formula. ParamNames() returns the variables in it.
class IADVCommandRefParams {
public:
    virtual ~IADVCommandRefParams() = default;
    virtual std::vector<std::string> ParamNames() const = 0;
};

// Interface of commands that need a file, which must be downloaded before the story is played.
class IADVResourceRequiredCommand {
public:
    virtual ~IADVResourceRequiredCommand() = default;
    // Empty when the command needs no file.
    virtual std::string GetResourcePath() const = 0;
};

namespace Detail {
using CommandFactory = std::shared_ptr<ADVCommandBase> (*)();
std::map<std::string, CommandFactory>& CommandRegistry();
} // namespace Detail

// Makes a command known to the parser. Use it once for each command, in its source file.
#define REGISTER_ADV_COMMAND(Class, name)                                                                              \
    [[maybe_unused]] static const auto ENGINE_JOIN(registrationOf, Class) =                                            \
        ::Orvel::ADV::Detail::CommandRegistry().emplace(                                                               \
            name, []() -> std::shared_ptr<::Orvel::ADV::ADVCommandBase> { return std::make_shared<Class>(); })

} // namespace Orvel::ADV
