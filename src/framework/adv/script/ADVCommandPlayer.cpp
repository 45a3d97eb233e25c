#include "framework/adv/script/ADVCommandPlayer.h"

namespace Orvel::ADV {

namespace {

Task<> RunInTurnAsync(ADVCommandList commands)
{
    for (const auto& command : commands)
        co_await command->RunAsync();
}

} // namespace

Task<> ADVCommandPlayer::DoCommandAsync() const
{
    return RunInTurnAsync(_commandList);
}

Task<> ADVCommandPlayer::DoParallelAsync() const
{
    std::vector<Task<>> runs;
    for (const auto& command : _commandList)
        runs.push_back(command->RunAsync());
    return WhenAll(std::move(runs));
}

void ADVCommandPlayer::DoCancelCommand() const
{
    for (const auto& command : _commandList) {
        if (auto* subCommand = dynamic_cast<IADVSubCommand*>(command.get()))
            subCommand->DoCancelCommand();
    }
}

} // namespace Orvel::ADV
