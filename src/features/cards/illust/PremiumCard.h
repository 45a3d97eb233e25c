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

// The animated illustration that a card gets with its last limit break. It is a small scene, placed far away from
// everything else, which has its own camera and is drawn into a texture. Create it with
// PremiumCardManager::GetOrCreate().
class PremiumCard : public Component {
public:
    static constexpr int RenderTextureWidth = 1016;
    static constexpr int RenderTextureHeight = 1428;

    void Initialize(const Shared::Objects::Card& card);

    // Returns the texture into which the scene is drawn, or null when the illustration cannot be loaded. The scene is
    // loaded only once, even if several views call this.
    Task<std::shared_ptr<Texture>> LoadAsync();

protected:
    void OnActive() override;

private:
    Task<> BuildAsync();
    Task<> SignAsync();
    // Shows the scene that was made for this card, in which the character breathes and blinks. Returns false when there
    // is no such scene.
    Task<bool> ShowOwnSceneAsync();
    Task<bool> ShowStillPicturesAsync();

    Wired<Camera> _camera{this, "_camera"};
    Wired<Puppet> _puppet{this, "_puppet"};
    Wired<Autograph> _autograph{this, "_autograph"}; // inactive until the signature has been loaded
    Wired<Node> _stillPictures{this, "_stillPictures"};
    Wired<TextureImage> _background{this, "_background"};
    Wired<PremiumCardCharacterOutline> _character{this, "_character"};
    // Every second light has the second colour of the character's band. The other lights have its main colour.
    WiredList<Graphic> _lights{this, "_lights"};
    Shared::Objects::Card _card;
    Task<> _building;
    std::shared_ptr<RenderTexture> _rendererTexture;
};
