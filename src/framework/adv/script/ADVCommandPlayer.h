#pragma once

#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Runs the commands of a list, one after another or all at once. The same list can be run again.
class ADVCommandPlayer {
public:
    explicit ADVCommandPlayer(ADVCommandList commandList = {}) : _commandList(std::move(commandList)) {}

    const ADVCommandList& CommandList() const { return _commandList; }

    // Runs the commands one after the other. When one fails, the next ones do not run.
    Task<> DoCommandAsync() const;
    // Starts all commands at once. When one fails, the task fails right away while the other commands go on.
    Task<> DoParallelAsync() const;
    // Makes the effects of the running commands jump to their end state, for all commands that support it.
    void DoCancelCommand() const;

private:
    ADVCommandList _commandList;
};

} // namespace Orvel::ADV
