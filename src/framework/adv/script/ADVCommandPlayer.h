#pragma once

#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Runs a list of commands, as often as it is asked to.
class ADVCommandPlayer {
public:
    explicit ADVCommandPlayer(ADVCommandList commandList = {}) : _commandList(std::move(commandList)) {}

    const ADVCommandList& CommandList() const { return _commandList; }

    // One after the other. A failure ends the run.
    Task<> DoCommandAsync() const;
    // All at once. A failure ends the wait, and the others go on.
    Task<> DoParallelAsync() const;
    // Lets the sub-commands among them jump to their end state.
    void DoCancelCommand() const;

private:
    ADVCommandList _commandList;
};

} // namespace Orvel::ADV
