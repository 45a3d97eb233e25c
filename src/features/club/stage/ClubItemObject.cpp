#include "features/club/stage/ClubItemObject.h"

#include "engine/graphics/particles/Particles.h"
#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(ClubItemObject);
REGISTER_COMPONENT(ClubItemObject::TransferObject).Named("TransferObject");

namespace {

void ToggleParticles(const std::vector<Ref<Particles>>& all, bool isOn)
{
    for (const Ref<Particles>& particles : all) {
        if (isOn)
            particles->Play();
        else
            particles->Stop();
    }
}

} // namespace

void ClubItemObject::Initialize(std::shared_ptr<Shared::Objects::ClubItem> item)
{
    _item = std::move(item);
    _animations = GetNode()->FindAll<ClipPlayer>(WithInactive);
    if (_syncBeatAnimations.empty())
        _syncBeatAnimations = _animations;
    for (const Ref<ClipPlayer>& animation : _syncBeatAnimations) {
        if (ClipState* state = animation->DefaultState(); state && state->Length() > 0)
            _animationStates.push_back(state);
    }

    for (const Ref<TransferObject>& part : _transferObjects) {
        part->GetNode()->SetParent(GetNode()->Parent()->AtPath(*part->ParentPath));
        CollectEffects(*part->GetNode());
    }
    if (!HasTransferObjects())
        CollectEffects(*GetNode());
    // The player may switch between the normal and the special effect while the item is on the stage.
    Watch(this, [this] { return _item->EffectType; }).Subscribe(this, [this] { ToggleEffect(_isEffectOn); });
}

void ClubItemObject::ToggleEffect(bool isOn)
{
    _isEffectOn = isOn;
    const bool isSpecial = _item->EffectType == ClubItemEffectType::Special;
    for (const Ref<Node>& effect : _normalEffects)
        effect->SetActive(isOn && !isSpecial);
    for (const Ref<Node>& effect : _specialEffects)
        effect->SetActive(isOn && isSpecial);

    for (const Ref<ClipPlayer>& animation : _animations) {
        if (!isOn)
            animation->Stop();
        else if (animation->GetNode()->IsActiveInTree() && animation->DefaultState())
            animation->Play();
    }
    ToggleParticles(_syncChartTriggerParticlesNormal, isOn && !isSpecial);
    ToggleParticles(_syncChartTriggerParticlesSpecial, isOn && isSpecial);
}

void ClubItemObject::SetTime(float measureIndexAndPosition, float measureLength)
{
    for (ClipState* state : _animationStates) {
        float loopsPerMeasure = 0.125f;
        while (measureLength / state->Length() / 1.5f > loopsPerMeasure)
            loopsPerMeasure *= 2;
        state->SetNormalizedTime(std::fmod(loopsPerMeasure * measureIndexAndPosition, 1.0f));
    }
}

void ClubItemObject::OnDestroy()
{
    for (const Ref<TransferObject>& part : _transferObjects)
        Destroy(part.As<Component>());
}

void ClubItemObject::CollectEffects(const Node& part)
{
    if (const Ref<Node> normal = part.Child(1))
        _normalEffects.push_back(normal);
    if (const Ref<Node> special = part.Child(2))
        _specialEffects.push_back(special);
}
