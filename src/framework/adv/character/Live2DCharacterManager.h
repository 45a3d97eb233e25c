#pragma once

#include "framework/adv/character/Live2DCharacterController.h"

namespace Orvel::Addons::Live2D {

// The moving characters of one screen, by the names that their user gives them.
class Live2DCharacterManager : public Component {
public:
    // A model is two assets of one bundle: the text `templateName`, and the picture of that name with this ending.
    static constexpr const char* PictureEnding = "_parts";

    // The new character is hidden. Null when the name is taken, there is no such model, or the token was cancelled.
    Task<Ref<Live2DCharacterController>> CreateCharacterAsync(std::string characterName, std::string templateName,
                                                              std::string voiceCueSheet, CancelToken token = {});

    Ref<Live2DCharacterController> GetCharacter(const std::string& charaName) const;
    // The first that is shown there.
    Ref<Live2DCharacterController> GetCharacterFromPosition(float positionX) const;
    // In the order of their creation.
    std::vector<Ref<Live2DCharacterController>> CharacterControllers() const;

    // A name is free again when its character has faded out. One whose removal is called off keeps it.
    Task<> RemoveCharacterAsync(const std::string& charaName, float fadeTime);
    Task<> RemoveAllCharactersAsync(float fadeTime, CancelToken token = {});

    float CanvasWidth() const;
    float CanvasHeight() const;
    // The line on which all characters stand.
    float CharacterDisplayPositionY() const;

private:
    Ref<Live2DCharacterController> Assemble(const std::string& name, std::shared_ptr<const PuppetData> data,
                                            std::shared_ptr<Texture> parts, std::string voiceCueSheet);

    Wired<Node> _characterModelContainer{this, "_characterModelContainer"};
    Wired<TextureImage> _characterDisplayBase{this, "_characterDisplayBase"};
    Wired<Rect> _canvasRectTransform{this, "_canvasRectTransform"};
    // Those that are gone read as null.
    OrderedMap<std::string, Ref<Live2DCharacterController>> _characterControllerDic;
};

} // namespace Orvel::Addons::Live2D

using Orvel::Addons::Live2D::Live2DCharacterManager;
