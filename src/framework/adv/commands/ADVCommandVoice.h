#pragma once

#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Plays a voice for the next message in the script.
class ADVCommandVoice : public ADVCommandBase {
public:
    const std::string& CueName() const { return _cueName; }

private:
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &_cueName); }

    Task<> DoCommandAsync() override;

    std::string _cueName;
};

} // namespace Orvel::ADV
