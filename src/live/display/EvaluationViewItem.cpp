#include "live/display/EvaluationViewItem.h"

#include "engine/text/Label.h"

REGISTER_COMPONENT(EvaluationViewItem);

void EvaluationViewItem::Show(std::shared_ptr<Picture> word, std::shared_ptr<Picture> mark, int combo)
{
    _renderer->SetPicture(std::move(word));
    _renderer2->SetPicture(std::move(mark));
    _combo->SetActive(combo > 0);
    _combo->SetNumber(combo);
    SetActive(true);
}
