#pragma once

#include "live/display/EvaluationViewItem.h"
#include "live/rules/IEvaluated.h"
#include "ui/pools/RingBuffer.h"

class LiveModel;

// Shows the judgement of each note as a word, such as PERFECT, on the DJ's desk or above the note's lane.
class EvaluationView : public Component, public IEvaluated {
public:
    void Initialize(std::shared_ptr<const LiveModel> model);
    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;

private:
    Ref<EvaluationViewItem> PlaceItem(Vector3 position, float size);

    Wired<EvaluationViewItem> _evaluationViewBase{this, "_evaluationViewBase"};
    // The pictures of the judgements, such as PERFECT, indexed by Evaluation.
    Setting<std::vector<std::shared_ptr<Picture>>> _sprites{this, "_sprites"};
    Setting<std::shared_ptr<Picture>> _assistSprite{this, "_assistSprite"};
    Setting<std::shared_ptr<Picture>> _fastSprite{this, "_fastSprite"};
    Setting<std::shared_ptr<Picture>> _slowSprite{this, "_slowSprite"};

    std::shared_ptr<const LiveModel> _model;
    std::optional<RingBuffer<EvaluationViewItem>> _evaluationViewBuffer;
};
