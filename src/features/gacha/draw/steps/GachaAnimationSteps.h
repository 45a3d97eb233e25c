#pragma once

#include "engine/base/Ref.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

#include <string>

class GachaAnimationPostEffect;

// Interfaces that the steps of the draw's animation share. When the token that a step was given is cancelled, the step
// ends early, without an error.

struct IGachaCommonAnimation {
    virtual Task<> PlayAsync(CancelToken token) = 0;

protected:
    ~IGachaCommonAnimation() = default;
};

struct IHasPlayableDirector {
    // Shows the first frame of the timeline, and pauses there.
    virtual void PreparePlayable() = 0;

protected:
    ~IHasPlayableDirector() = default;
};

struct IHasPostEffect {
    // The full-screen effect to apply while the step plays.
    virtual Ref<GachaAnimationPostEffect> PostEffect() const = 0;

protected:
    ~IHasPostEffect() = default;
};

struct IGachaRaritySettable {
    virtual void SetRarity(int rarityId) = 0;

protected:
    ~IGachaRaritySettable() = default;
};

struct IGachaRarityUpAnimation {
    virtual Task<> PlayFirstRarityAsync(CancelToken token) = 0;
    virtual Task<> PlayRarityUpAsync(int newRarityId, CancelToken token) = 0;

protected:
    ~IGachaRarityUpAnimation() = default;
};

struct IGachaFlavorView {
    virtual void SetFlavorText(std::string text) = 0;

protected:
    ~IGachaFlavorView() = default;
};
