#include "live/display/TapEffectManager.h"

#include "engine/canvas/Rect.h"
#include "engine/motion/ClipPlayer.h"
#include "framework/appbase/Option.h"
#include "live/notes/Note.h"

REGISTER_COMPONENT(TapEffectManager, TapEffectManagerBase, IEvaluated);

void TapEffectManager::OnEvaluated(Note& note, Evaluation evaluation)
{
    const int direction = note.Data.Direction;
    const bool isFlick = direction != 0 && IsConnected(evaluation);
    if (isFlick && Option::Current().Shaking) {
        _screenShakeAnimation->Stop();
        _screenShakeAnimation->Play();
    }
    if (!Option::Current().ShowTapEffect || !Config())
        return;

    const Vector3 position = note.Lane->Position->From;
    PlayEffect(TapEffectOf(note.Data.Type, evaluation), position);
    if (!isFlick)
        return;
    const auto& flicks = Config()->SlideFlickEffects;
    if (const auto effect = PlayEffect(EffectAt(flicks, std::min(std::abs(direction), flicks.Count() - 1)), position))
        effect.As<SlideFlickEffect>()->Setup(direction);
}

void TapEffectManager::PlayEmpty(const Lane& lane)
{
    if (Option::Current().ShowTapEffect && Config())
        PlayEffect(EffectAt(Config()->EmptyEffects, lane.SoundIndex), lane.Position->From);
}

void TapEffectManager::StartHold(Note& note)
{
    if (!Option::Current().ShowTapEffect)
        return;
    const Ref<TapEffect> effect = PlayEffect(HoldEffectOf(note.Data.Type), note.Lane->Position->From);
    _holds.push_back({&note, effect, note.Data.LaneId});
    LightHeldLanes();
}

void TapEffectManager::StopHold(Note& note)
{
    EndHolds([&note](const Hold& hold) { return hold.HeldNote.Get() == &note; });
}

void TapEffectManager::Reset()
{
    EndHolds([](const Hold&) { return true; });
}

// Moves each effect along with its held note. The effects are not children of the notes, because effects are reused and
// must survive when a note is destroyed.
void TapEffectManager::UpdateLate()
{
    EndHolds([](const Hold& hold) { return !hold.HeldNote; });
    for (const Hold& hold : _holds) {
        if (hold.Effect)
            hold.Effect->GetRect()->SetWorldPosition(hold.HeldNote->GetRect()->WorldPosition());
    }
}

void TapEffectManager::EndHolds(const std::function<bool(const Hold&)>& isOver)
{
    for (const Hold& hold : _holds) {
        if (hold.Effect && isOver(hold))
            hold.Effect->SetActive(false);
    }
    if (std::erase_if(_holds, isOver) > 0)
        LightHeldLanes();
}

void TapEffectManager::LightHeldLanes()
{
    for (int laneId = 0; laneId < _holdAnimations.Count(); ++laneId) {
        if (const Ref<Node> glow = _holdAnimations[laneId])
            glow->SetActive(std::ranges::count(_holds, laneId, &Hold::LaneId) > 0);
    }
}
