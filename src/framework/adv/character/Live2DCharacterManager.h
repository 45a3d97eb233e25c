#pragma once

#include "framework/adv/character/Live2DCharacterController.h"

namespace Orvel::Addons::Live2D {

// Creates and finds the animated characters of one screen. Each has a name, which the caller chooses.
class Live2DCharacterManager : public Component {
public:
    // A model consists of two assets, a text and a picture. The text has the name of the model. The picture has the
    // same name, followed by this ending.
    static constexpr const char* PictureEnding = "_parts";

    // Creates a character, which is hidden at first. Returns null when the name is taken, when there is no such model,
    // or when the token was cancelled.
    Task<Ref<Live2DCharacterController>> CreateCharacterAsync(std::string characterName, std::string templateName,
                                                              std::string voiceCueSheet, CancelToken token = {});

    Ref<Live2DCharacterController> GetCharacter(const std::string& charaName) const;
    // Returns the first visible character at this x position, or null.
    Ref<Live2DCharacterController> GetCharacterFromPosition(float positionX) const;
    // In the order of their creation.
    std::vector<Ref<Live2DCharacterController>> CharacterControllers() const;

    // Fades the character out and destroys it. Until then its name stays taken. When the character is shown again
    // during the fade, it is not destroyed.
    Task<> RemoveCharacterAsync(const std::string& charaName, float fadeTime);
    Task<> RemoveAllCharactersAsync(float fadeTime, CancelToken token = {});

    float CanvasWidth() const;
    float CanvasHeight() const;
    // The y position of characters that are not enlarged.
    float CharacterDisplayPositionY() const;

private:
    Ref<Live2DCharacterController> Assemble(const std::string& name, std::shared_ptr<const PuppetData> data,
                                            std::shared_ptr<Texture> parts, std::string voiceCueSheet);

    Wired<Node> _characterModelContainer{this, "_characterModelContainer"};
    Wired<TextureImage> _characterDisplayBase{this, "_characterDisplayBase"};
    Wired<Rect> _canvasRectTransform{this, "_canvasRectTransform"};
    // The entry of a character that has been destroyed is null.
    OrderedMap<std::string, Ref<Live2DCharacterController>> _characterControllerDic;
};

} // namespace Orvel::Addons::Live2D

using Orvel::Addons::Live2D::Live2DCharacterManager;
