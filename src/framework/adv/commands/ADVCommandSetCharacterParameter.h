#pragma once

#include "framework/adv/commands/ADVObjectCommand.h"
#include "framework/adv/view/ADVViewCharacter.h"

namespace Orvel::ADV {

// Sets the pictures of the body and the face of an ADVViewCharacter.
class ADVCommandSetCharacterParameter : public ADVObjectCommand {
public:
    const std::string& CharacterName() const { return _param.characterName; }
    const std::string& FaceName() const { return _param.faceName; }

private:
    void DeclareParameters(ADVCommandParams& params) override;
    Task<> DoCommandAsync() override;

    ADVCharacterParam _param;
};

} // namespace Orvel::ADV
