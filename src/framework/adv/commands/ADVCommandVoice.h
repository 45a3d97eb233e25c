#pragma once

#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Plays a voice at once. The voice belongs to the next message of the script: it stops when the player turns the page
// of that message.
class ADVCommandVoice : public ADVCommandBase {
public:
    const std::string& CueName() const { return _cueName; }

private:
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &_cueName); }

    Task<> DoCommandAsync() override;

    std::string _cueName;
};

} // namespace Orvel::ADV
