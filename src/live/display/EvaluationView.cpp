#include "live/display/EvaluationView.h"

#include "engine/canvas/Rect.h"
#include "framework/appbase/Option.h"
#include "live/notes/Note.h"
#include "live/rules/LiveModel.h"

REGISTER_COMPONENT(EvaluationView, IEvaluated);

namespace {

// A combo below the words would lie on the notes that come into view, so the words make room for it. They stay below
// the scores.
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
    const Ref<EvaluationViewItem> item = PlaceItem({isOverLane ? note.GetRect()->WorldPosition().x : 0, Height(), 0});
    // Seven fit side by side.
    item->GetRect()->SetScale(isOverLane ? 0.74f : 1);

    const bool tellsTiming = _model->HasLivePass() && option.ShowFastSlow && evaluation != Evaluation::JustPerfect
                             && evaluation != Evaluation::Miss;
    const std::shared_ptr<Picture>& timing = note.RemainingTime() > 0 ? *_fastSprite : *_slowSprite;
    item->Show(note.IsAssisted() ? *_assistSprite : _sprites->at(std::to_underlying(evaluation)),
               tellsTiming ? timing : nullptr, option.ComboViewType == ComboViewType::EachLane ? _model->Combo() : 0);
}

// Words that lie over each other cannot be read, so an older one in that place gives way.
Ref<EvaluationViewItem> EvaluationView::PlaceItem(Vector3 position)
{
    constexpr float WordWidth = 1.8f;
    for (Node* other : GetNode()->ChildList()) {
        if (other->IsActive() && std::abs(other->GetRect()->WorldPosition().x - position.x) < WordWidth)
            other->SetActive(false);
    }
    const Ref<EvaluationViewItem> item = _evaluationViewBuffer->Get();
    item->GetRect()->SetWorldPosition(position);
    return item;
}
