#include "live/display/EvaluationView.h"

#include "core/Numbers.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "framework/appbase/Option.h"
#include "live/notes/Note.h"
#include "live/rules/LiveModel.h"

REGISTER_COMPONENT(EvaluationView, IEvaluated);

namespace {

// Returns the x at which a judgement, such as PERFECT, appears exactly above the note's lane on the screen. Lanes that
// the player has moved up (Option::LaneLift) are farther from the camera than the judgements, and so look narrower. The
// factor for this is TapScale() / LaneScale(). The whole judgement stays on the screen, even if the lane is partly
// outside.
float XOverLane(const Note& note)
{
    constexpr float HalfHeight = 5.4f;
    constexpr float HalfWord = 1.25f;
    const Box screen = Screen::SafeArea();
    const float outermost = HalfHeight * std::max(16.0f / 9, screen.width / screen.height) - HalfWord;
    const Option& option = Option::Current();
    return Clamp(note.GetRect()->WorldPosition().x * option.TapScale() / option.LaneScale(), -outermost, outermost);
}

// Returns the scale of the judgements, such as PERFECT, that appear above the lanes. On narrow lanes they are smaller,
// so that the judgements above two neighbouring lanes do not overlap.
float SizeOverLane()
{
    return Clamp(0.7f * Option::Current().TapScale(), 0.5f, 0.74f);
}

// Returns the y of the judgements, such as PERFECT. If a combo is shown below each judgement, the judgements are
// higher, so that the combo does not cover the far end of the lanes, where new notes appear. `Highest` keeps the
// judgements below the scores.
float Height()
{
    constexpr float Highest = 3.8f;
    const Option& option = Option::Current();
    return std::min(Highest,
                    option.EvaluationHeight + (option.ComboViewType == ComboViewType::EachLane ? 1.25f : 0.8f));
}

} // namespace

void EvaluationView::Initialize(std::shared_ptr<const LiveModel> model)
{
    _model = std::move(model);
    _evaluationViewBuffer.emplace(_evaluationViewBase, 8, nullptr, true);
}

void EvaluationView::OnEvaluated(Note& note, Evaluation evaluation)
{
    const Option& option = Option::Current();
    if (option.EvaluationViewType == EvaluationViewType::None)
        return;

    const bool isOverLane = option.EvaluationViewType == EvaluationViewType::EachLane;
    const Ref<EvaluationViewItem> item =
        PlaceItem({isOverLane ? XOverLane(note) : 0, Height(), 0}, isOverLane ? SizeOverLane() : 1);

    const bool tellsTiming = _model->HasLivePass() && option.ShowFastSlow && evaluation != Evaluation::JustPerfect
                             && evaluation != Evaluation::Miss;
    const std::shared_ptr<Picture>& timing = note.RemainingTime() > 0 ? *_fastSprite : *_slowSprite;
    item->Show(note.IsAssisted() ? *_assistSprite : _sprites->at(std::to_underlying(evaluation)),
               tellsTiming ? timing : nullptr, option.ComboViewType == ComboViewType::EachLane ? _model->Combo() : 0);
}

// Returns an item that can show a judgement, such as PERFECT, at this position. Hides older judgements that would
// overlap with it.
Ref<EvaluationViewItem> EvaluationView::PlaceItem(Vector3 position, float size)
{
    const float wordWidth = 2.4f * size;
    for (Node* other : GetNode()->ChildList()) {
        if (other->IsActive() && std::abs(other->GetRect()->WorldPosition().x - position.x) < wordWidth)
            other->SetActive(false);
    }
    const Ref<EvaluationViewItem> item = _evaluationViewBuffer->Get();
    item->GetRect()->SetWorldPosition(position);
    item->GetRect()->SetScale(size);
    return item;
}
