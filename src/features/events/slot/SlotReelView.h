#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/events/slot/SlotEffectPhases.h"

class AnimationSequencer;
struct SlotEffectMaster;

// The three reels of the slot machine. The result is known before they spin, and they stop at it after a longer or
// shorter animation.
class SlotReelView : public Component {
public:
    Task<> InitializeAsync();
    // Completes when the animation of the result has ended.
    Task<> PlayAsync(const SlotRewardMaster* reward, const SlotEffectMaster* effect);

    bool IsShortEffects = false; // skips everything between spinning and the result

protected:
    void Update() override;

private:
    using Data = std::shared_ptr<SlotRewardData>;
    using Faces = std::array<std::shared_ptr<Texture>, 3>;

    // Chooses the pictures at which the reels stop. Returns the prize that the animation is about.
    Data ArrangeResult(const SlotRewardMaster* reward, const SlotEffectMaster* effect);
    std::shared_ptr<Texture> RandomFace() const;
    Task<> StopReelAsync(bool withSound);
    Task<> PlayPhasesAsync(std::vector<Ref<SlotEffectPhaseBase>> phases, int firstPhase, const SlotEffectMaster* effect,
                           Data data);
    Task<> PlayResultAsync(int effectId, Data data);

    Wired<TextureImage[]> _images{this, "_images"};
    Wired<AnimationSequencer[]> _reelAnimations{this, "_reelAnimations"}; // 0 spins the reel, 1 stops it
    Wired<ClipPlayer> _goodAnimation{this, "_goodAnimation"};
    Wired<ClipPlayer[]> _resultAnimations{this, "_resultAnimations"}; // jackpot, win, miss
    Wired<TextureImage> _resultCharaImage{this, "_resultCharaImage"};
    // The parts of the animation before and after the second reel stops. Together, they are in the order of
    // SlotEffectPhase.
    Wired<SlotEffectPhaseBase[]> _phaseEffects1{this, "_phaseEffects1"};
    Wired<SlotEffectPhaseBase[]> _phaseEffects2{this, "_phaseEffects2"};

    OrderedMap<int, Data> _prizes; // by id; without the misses
    std::vector<std::shared_ptr<Texture>> _textures;
    Faces _targetTextures;
    int _spinningFrom = 3; // the first reel that is still spinning; 3 if there is none
};
