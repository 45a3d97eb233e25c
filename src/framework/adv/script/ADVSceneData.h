#pragma once

#include "framework/adv/script/ADVCommandPlayer.h"

namespace Orvel::ADV {

class IADVExportDataConverter;

class ADVSceneData {
public:
    explicit ADVSceneData(ADVCommandList commands) : _commandPlayer(std::move(commands)) {}

    Task<> DoCommandAsync() const { return _commandPlayer.DoCommandAsync(); }
    // Returns all commands in the order of the script, including those inside blocks.
    ADVCommandList GetCommandListAll() const;
    std::string CreateExportTextData(IADVExportDataConverter& converter) const;

private:
    ADVCommandPlayer _commandPlayer;
};

} // namespace Orvel::ADV
