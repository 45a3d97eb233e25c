#pragma once

#include "shared/objects/Card.h"

// The base of the animations that are played after a card has been trained.
class UpgradeAnimation : public Component {
public:
    // `prevCharacterRank` is the rank of the card's character before the training.
    virtual Task<> AnimateAsync(Shared::Objects::Card cardBefore, Shared::Objects::Card cardAfter,
                                int prevCharacterRank) = 0;
};
