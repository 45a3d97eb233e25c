#pragma once

#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/TextureImage.h"
#include "engine/graphics/world/Camera.h"
#include "shared/objects/Card.h"

namespace Engine {
class Puppet;
}
class Autograph;
class PremiumCardCharacterOutline;

// The moving illustration of a card after its last limit break: a small scene, far from all others, that a camera of
// its own draws into a texture. Get one from PremiumCardManager.
class PremiumCard : public Component {
public:
    static constexpr int RenderTextureWidth = 1016;
    static constexpr int RenderTextureHeight = 1428;

    void Initialize(const Shared::Objects::Card& card);

    // The scene is loaded once, however many ask. Null when the illustration cannot be had.
    Task<std::shared_ptr<Texture>> LoadAsync();

protected:
    void OnActive() override;

private:
    Task<> BuildAsync();
    Task<> SignAsync();
    // The card's own, in which its person breathes and blinks. False when it has none.
    Task<bool> ShowOwnSceneAsync();
    Task<bool> ShowStillPicturesAsync();

    Wired<Camera> _camera{this, "_camera"};
    Wired<Puppet> _puppet{this, "_puppet"};
    Wired<Autograph> _autograph{this, "_autograph"}; // Inactive until it has been loaded.
    Wired<Node> _stillPictures{this, "_stillPictures"};
    Wired<TextureImage> _background{this, "_background"};
    Wired<PremiumCardCharacterOutline> _character{this, "_character"};
    WiredList<Graphic> _lights{this, "_lights"}; // They take the colours of the card's band in turn.
    Shared::Objects::Card _card;
    Task<> _building;
    std::shared_ptr<RenderTexture> _rendererTexture;
};
