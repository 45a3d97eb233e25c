#pragma once

#include "shared/objects/Card.h"

class PremiumCard;

// Owns the scene of a premium card, and destroys it in the destructor. All views that show the card share one instance.
class PremiumCardInstance {
public:
    explicit PremiumCardInstance(Ref<PremiumCard> scene) : Scene(scene) {}
    PremiumCardInstance(const PremiumCardInstance&) = delete;
    ~PremiumCardInstance();

    const Ref<PremiumCard> Scene;
};

// Creates the scenes of premium cards. A card has only one scene, even if several views show it.
class PremiumCardManager {
public:
    static std::shared_ptr<PremiumCardInstance> GetOrCreate(const Shared::Objects::Card& card);
};

// Loads the illustrations for one view. Keeps the scene of the last premium card while the view shows other
// illustrations, because the player may switch back to that card.
class CardIllustSource {
public:
    Task<std::shared_ptr<Texture>> LoadAsync(const Shared::Objects::Card& card);
    // Deactivates the scene of the premium card, unless another view uses the scene too.
    void Rest();

private:
    std::shared_ptr<PremiumCardInstance> _premiumCard;
};
