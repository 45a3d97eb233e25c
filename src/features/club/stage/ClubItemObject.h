#pragma once

#include "shared/objects/Club.h"

namespace Engine {
class ClipPlayer;
class ClipState;
class Particles;
} // namespace Engine

// The root of a club item's template. Its first child is always shown, the second is the normal effect, the third the
// special one; where parts are transferred, the same goes for each of them instead.
class ClubItemObject : public Component {
public:
    // On a part that is to stand elsewhere on the stage, such as in a dancer's hand.
    struct TransferObject : Component {
        Setting<std::string> ParentPath{this, "ParentPath"};
    };

    // Its effects also play on screens that keep the stage calm.
    Setting<bool> IsAlwaysAnimate{this, "IsAlwaysAnimate"};
    Setting<bool> IsSyncBeat{this, "IsSyncBeat"};
    Setting<bool> IsSyncChartTrigger{this, "IsSyncChartTrigger"};

    void Initialize(std::shared_ptr<Shared::Objects::ClubItem> item);
    const std::shared_ptr<Shared::Objects::ClubItem>& Item() const { return _item; }
    // Another record of the same item.
    void SetItem(std::shared_ptr<Shared::Objects::ClubItem> item) { _item = std::move(item); }
    bool HasTransferObjects() const { return !_transferObjects.empty(); }

    void ToggleEffect(bool isOn);
    // Each clip loops a power of two times in a measure: as near its own speed as that allows.
    void SetTime(float measureIndexAndPosition, float measureLength);

protected:
    void OnDestroy() override;

private:
    void CollectEffects(const Node& part);

    // All of the item's, unless the template names some.
    Wired<ClipPlayer[]> _syncBeatAnimations{this, "_syncBeatAnimations", Optional};
    Wired<Particles[]> _syncChartTriggerParticlesNormal{this, "_syncChartTriggerParticlesNormal", Optional};
    Wired<Particles[]> _syncChartTriggerParticlesSpecial{this, "_syncChartTriggerParticlesSpecial", Optional};
    Wired<TransferObject[]> _transferObjects{this, "_transferObjects", Optional};

    std::shared_ptr<Shared::Objects::ClubItem> _item;
    std::vector<Ref<ClipPlayer>> _animations;
    std::vector<ClipState*> _animationStates;
    std::vector<Ref<Node>> _normalEffects;
    std::vector<Ref<Node>> _specialEffects;
    bool _isEffectOn = true;
};
