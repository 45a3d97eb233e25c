#pragma once

#include "shared/objects/Card.h"

// The base of the animations that are played after a card has been trained.
class UpgradeAnimation : public Component {
public:
    virtual Task<> AnimateAsync(Shared::Objects::Card cardBefore, Shared::Objects::Card cardAfter,
                                int prevCharacterRank) = 0;
};
