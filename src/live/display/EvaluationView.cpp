#include "live/display/EvaluationView.h"

#include "engine/canvas/Rect.h"
#include "framework/appbase/Option.h"
#include "live/notes/Note.h"
#include "live/rules/LiveModel.h"

REGISTER_COMPONENT(EvaluationView, IEvaluated);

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
    const float x = isOverLane ? note.GetRect()->WorldPosition().x : 0;
    const Ref<EvaluationViewItem> item = PlaceItem({x, option.EvaluationHeight + 0.8f, 0});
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
