#pragma once

#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Plays a sound effect, unless the player is skipping. The volume is in per cent.
class ADVCommandSE : public ADVCommandBase {
public:
    const std::string& CueName() const { return _cueName; }

private:
    void DeclareParameters(ADVCommandParams& params) override;
    Task<> DoCommandAsync() override;

    std::string _cueName;
    int _loop = 0;
    int _waitFinish = 0;
    int _volume = 100;
};

} // namespace Orvel::ADV
