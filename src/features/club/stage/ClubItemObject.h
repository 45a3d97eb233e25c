#pragma once

#include "shared/objects/Club.h"

namespace Engine {
class ClipPlayer;
class ClipState;
class Particles;
} // namespace Engine

// The root of a club item's template. Normally it has three children: a part that is always shown, the normal effect,
// and the special effect. But a template can also have parts that are moved to other nodes (see TransferObject). In
// such a template, each of these parts has three such children, and the root has none.
class ClubItemObject : public Component {
public:
    // A part of the item that is attached to another node of the stage, for example to a dancer's hand.
    struct TransferObject : Component {
        Setting<std::string> ParentPath{this, "ParentPath"};
    };

    // Whether the item's effects also play on screens that switch off most effects.
    Setting<bool> IsAlwaysAnimate{this, "IsAlwaysAnimate"};
    Setting<bool> IsSyncBeat{this, "IsSyncBeat"};
    Setting<bool> IsSyncChartTrigger{this, "IsSyncChartTrigger"};

    void Initialize(std::shared_ptr<Shared::Objects::ClubItem> item);
    const std::shared_ptr<Shared::Objects::ClubItem>& Item() const { return _item; }
    // Replaces the item's data. The new data must belong to the same item.
    void SetItem(std::shared_ptr<Shared::Objects::ClubItem> item) { _item = std::move(item); }
    bool HasTransferObjects() const { return !_transferObjects.empty(); }

    void ToggleEffect(bool isOn);
    // Sets the item's clips to a moment of the music. `measureIndexAndPosition` is 2.5 in the middle of the third
    // measure. `measureLength` is in seconds. The speed of each clip is adjusted a little, so that the clip loops
    // exactly 1/8, 1/4, 1/2, 1, 2, ... times in a measure.
    void SetTime(float measureIndexAndPosition, float measureLength);

protected:
    void OnDestroy() override;

private:
    void CollectEffects(const Node& part);

    // The clips that follow the beat. If the item's layout names none, all clips of the item follow the beat.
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
