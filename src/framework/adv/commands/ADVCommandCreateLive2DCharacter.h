#pragma once

#include "framework/adv/commands/ADVObjectCommand.h"

struct CardMaster;

namespace Orvel::Addons::Live2D {

// Puts a moving character on the stage, hidden. Nothing happens when its name is taken or there is no such model.
class ADVCommandCreateLive2DCharacter : public ADV::ADVObjectCommand, public ADV::IADVResourceRequiredCommand {
public:
    void DeclareParameters(ADV::ADVCommandParams& params) override;
    // The bundle that holds the model.
    std::string GetResourcePath() const override;

    const std::string& ObjectName() const { return _objectName; }

protected:
    Task<> DoCommandAsync() override;

    std::string _templateName;
};

} // namespace Orvel::Addons::Live2D

namespace Orvel::ADV {

// Finds the model by itself: in the costume of the character's card.
class ADVCommandCreateLive2DCharacterQZV : public Addons::Live2D::ADVCommandCreateLive2DCharacter {
public:
    // Whose costumes go first, in the scripts that are loaded from now on.
    static inline std::vector<const CardMaster*> ClothCards;

    void Initialize() override;
};

} // namespace Orvel::ADV
