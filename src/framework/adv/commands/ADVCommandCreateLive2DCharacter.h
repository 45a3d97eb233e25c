#pragma once

#include "framework/adv/commands/ADVObjectCommand.h"

struct CardMaster;

namespace Orvel::Addons::Live2D {

// Creates an animated character, which is hidden at first. Does nothing when the name is taken or there is no such
// model.
class ADVCommandCreateLive2DCharacter : public ADV::ADVObjectCommand, public ADV::IADVResourceRequiredCommand {
public:
    void DeclareParameters(ADV::ADVCommandParams& params) override;
    // The asset bundle that contains the model.
    std::string GetResourcePath() const override;

    const std::string& ObjectName() const { return _objectName; }

protected:
    Task<> DoCommandAsync() override;

    std::string _templateName;
};

} // namespace Orvel::Addons::Live2D

namespace Orvel::ADV {

// Creates an animated character. When the script names no model, the character wears the costume of one of the
// character's cards.
class ADVCommandCreateLive2DCharacterQZV : public Addons::Live2D::ADVCommandCreateLive2DCharacter {
public:
    // A character who has a card in this list wears the costume of that card, unless the script names a model. Set the
    // list before a script is loaded: later changes have no effect on that script.
    static inline std::vector<const CardMaster*> ClothCards;

    void Initialize() override;
};

} // namespace Orvel::ADV
