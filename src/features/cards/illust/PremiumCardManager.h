#pragma once

#include "shared/objects/Card.h"

class PremiumCard;

// A share in a premium card's scene. The scene goes with the last one.
class PremiumCardInstance {
public:
    explicit PremiumCardInstance(Ref<PremiumCard> scene) : Scene(scene) {}
    PremiumCardInstance(const PremiumCardInstance&) = delete;
    ~PremiumCardInstance();

    const Ref<PremiumCard> Scene;
};

// Keeps one scene for each card that some view shows.
class PremiumCardManager {
public:
    static std::shared_ptr<PremiumCardInstance> GetOrCreate(const Shared::Objects::Card& card);
};

// What a view of illustrations holds: it loads the still ones, and keeps the scene of a moving one for as long as that
// may be shown again.
class CardIllustSource {
public:
    Task<std::shared_ptr<Texture>> LoadAsync(const Shared::Objects::Card& card);
    // Stops the scene, unless somebody else shows it too.
    void Rest();

private:
    std::shared_ptr<PremiumCardInstance> _premiumCard;
};
