#pragma once

#include "shared/objects/Card.h"

class PremiumCard;

// Keeps the scene of a premium card. All views of the card share one instance, and the scene is destroyed with it.
class PremiumCardInstance {
public:
    explicit PremiumCardInstance(Ref<PremiumCard> scene) : Scene(scene) {}
    PremiumCardInstance(const PremiumCardInstance&) = delete;
    ~PremiumCardInstance();

    const Ref<PremiumCard> Scene;
};

// Creates one scene for each premium card that is shown, however many views show it.
class PremiumCardManager {
public:
    static std::shared_ptr<PremiumCardInstance> GetOrCreate(const Shared::Objects::Card& card);
};

// Each view that shows illustrations has one of these. It loads still illustrations. For an animated one, it also keeps
// the scene, because the view may show it again.
class CardIllustSource {
public:
    Task<std::shared_ptr<Texture>> LoadAsync(const Shared::Objects::Card& card);
    // Stops the scene, unless another view is showing it too.
    void Rest();

private:
    std::shared_ptr<PremiumCardInstance> _premiumCard;
};
