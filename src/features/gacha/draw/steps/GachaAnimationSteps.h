#pragma once

#include "engine/base/Ref.h"
#include "engine/tasks/CancelToken.h"
#include "engine/tasks/Task.h"

#include <string>

class GachaAnimationPostEffect;

// What the steps of the draw share. A step that is given a token ends quietly when that is cancelled.

struct IGachaCommonAnimation {
    virtual Task<> PlayAsync(CancelToken token) = 0;

protected:
    ~IGachaCommonAnimation() = default;
};

struct IHasPlayableDirector {
    // Shows the first moment of its timeline, and waits there.
    virtual void PreparePlayable() = 0;

protected:
    ~IHasPlayableDirector() = default;
};

struct IHasPostEffect {
    // To be applied while the step plays.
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
