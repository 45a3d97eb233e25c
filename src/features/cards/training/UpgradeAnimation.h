#pragma once

#include "shared/objects/Card.h"

// The show that follows the training of a card.
class UpgradeAnimation : public Component {
public:
    // `prevCharacterRank` is the rank that the card's character had before.
    virtual Task<> AnimateAsync(Shared::Objects::Card cardBefore, Shared::Objects::Card cardAfter,
                                int prevCharacterRank) = 0;
};
