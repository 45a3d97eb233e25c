#pragma once

#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Plays another scene. The next command runs when that scene has ended.
class ADVCommandCallScene : public ADVCommandBase {
public:
    const std::string& SceneName() const { return _sceneName; }
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &_sceneName); }

private:
    Task<> DoCommandAsync() override;

    std::string _sceneName;
};

} // namespace Orvel::ADV
