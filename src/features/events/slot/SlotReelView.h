#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/events/slot/SlotEffectPhases.h"

class AnimationSequencer;
struct SlotEffectMaster;

// The three reels. They spin and stop for a result that is known already, with more or less ado.
class SlotReelView : public Component {
public:
    Task<> InitializeAsync();
    // Done after the result's own animation.
    Task<> PlayAsync(const SlotRewardMaster* reward, const SlotEffectMaster* effect);

    bool IsShortEffects = false; // the result at once

protected:
    void Update() override;

private:
    using Data = std::shared_ptr<SlotRewardData>;
    using Faces = std::array<std::shared_ptr<Texture>, 3>;

    // Chooses the faces, and the prize that the show is about.
    Data ArrangeResult(const SlotRewardMaster* reward, const SlotEffectMaster* effect);
    std::shared_ptr<Texture> RandomFace() const;
    Task<> StopReelAsync(bool withSound);
    Task<> PlayPhasesAsync(std::vector<Ref<SlotEffectPhaseBase>> phases, int firstPhase, const SlotEffectMaster* effect,
                           Data data);
    Task<> PlayResultAsync(int effectId, Data data);

    Wired<TextureImage[]> _images{this, "_images"};
    Wired<AnimationSequencer[]> _reelAnimations{this, "_reelAnimations"}; // each spins, and stops
    Wired<ClipPlayer> _goodAnimation{this, "_goodAnimation"};
    Wired<ClipPlayer[]> _resultAnimations{this, "_resultAnimations"}; // jackpot, win, miss
    Wired<TextureImage> _resultCharaImage{this, "_resultCharaImage"};
    // In the order of SlotEffectPhase, before and after the second reel stops.
    Wired<SlotEffectPhaseBase[]> _phaseEffects1{this, "_phaseEffects1"};
    Wired<SlotEffectPhaseBase[]> _phaseEffects2{this, "_phaseEffects2"};

    OrderedMap<int, Data> _prizes; // by id, without the misses
    std::vector<std::shared_ptr<Texture>> _textures;
    Faces _targetTextures;
    int _spinningFrom = 3; // the reels from that one on show something else in each frame
};
