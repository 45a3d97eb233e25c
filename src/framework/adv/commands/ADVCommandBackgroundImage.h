#pragma once

#include "framework/adv/script/ADVCommandBase.h"

namespace Orvel::ADV {

// Shows a picture as the background of the stage. Afterwards, other commands can address the background by the name of
// this picture.
class ADVCommandBackgroundImage : public ADVCommandBase, public IADVSubCommand, public IADVResourceRequiredCommand {
public:
    void DeclareParameters(ADVCommandParams& params) override;
    std::string GetResourcePath() const override;

protected:
    Task<> DoCommandAsync() override;
    Task<> ShowAsync(float duration) const;

    std::string _backgroundName;
    std::string _transitionType;
    float _duration = 0;
};

} // namespace Orvel::ADV
