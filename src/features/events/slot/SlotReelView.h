#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/events/slot/SlotEffectPhases.h"

class AnimationSequencer;
struct SlotEffectMaster;

// The three reels of the slot machine. The result is known before the reels spin. They stop one after another, with a
// longer or shorter animation in between.
class SlotReelView : public Component {
public:
    Task<> InitializeAsync();
    // Completes when the animation of the result has ended.
    Task<> PlayAsync(const SlotRewardMaster* reward, const SlotEffectMaster* effect);

    bool IsShortEffects = false; // skips the effects between the stops of the reels

protected:
    void Update() override;

private:
    using Data = std::shared_ptr<SlotRewardData>;
    using Faces = std::array<std::shared_ptr<Texture>, 3>;

    // Chooses the pictures at which the reels stop. Returns the prize that the animation shows. After a miss, this can
    // be a prize that the player has narrowly missed: two reels show it, and the third does not.
    Data ArrangeResult(const SlotRewardMaster* reward, const SlotEffectMaster* effect);
    std::shared_ptr<Texture> RandomFace() const;
    Task<> StopReelAsync(bool withSound);
    Task<> PlayPhasesAsync(std::vector<Ref<SlotEffectPhaseBase>> phases, int firstPhase, const SlotEffectMaster* effect,
                           Data data);
    Task<> PlayResultAsync(int effectId, Data data);

    Wired<TextureImage[]> _images{this, "_images"};
    Wired<AnimationSequencer[]> _reelAnimations{this, "_reelAnimations"}; // Play(0) spins the reel, Play(1) stops it
    Wired<ClipPlayer> _goodAnimation{this, "_goodAnimation"};
    Wired<ClipPlayer[]> _resultAnimations{this, "_resultAnimations"}; // jackpot, win, miss
    Wired<TextureImage> _resultCharaImage{this, "_resultCharaImage"};
    // The effects that are played while reels still spin: those in `_phaseEffects1` between the stops of the first and
    // the second reel, those in `_phaseEffects2` between the stops of the second and the third. Together, the two lists
    // have one entry for each bit of SlotEffectPhase, in the same order.
    Wired<SlotEffectPhaseBase[]> _phaseEffects1{this, "_phaseEffects1"};
    Wired<SlotEffectPhaseBase[]> _phaseEffects2{this, "_phaseEffects2"};

    OrderedMap<int, Data> _prizes; // what a win or a jackpot can bring, by the id of the SlotRewardMaster
    std::vector<std::shared_ptr<Texture>> _textures;
    Faces _targetTextures;
    int _spinningFrom = 3; // the first reel that is still spinning; 3 if there is none
};
