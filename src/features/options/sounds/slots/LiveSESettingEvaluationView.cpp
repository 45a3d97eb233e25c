#include "features/options/sounds/slots/LiveSESettingEvaluationView.h"

#include "master/live/LiveSEMaster.h"

REGISTER_COMPONENT(LiveSESettingEvaluationView);

void LiveSESettingEvaluationView::Play(const LiveSEMaster* master, Ref<Rect> button)
{
    if (std::exchange(_isPaused, false) || master->IsLongLoop())
        return;
    Prepare(master, button);
    _sePlayer->Play(_evaluations->at(_index));

    // The judgement is shown at the upper edge of the button, because there are other buttons beside it.
    const auto corners = button->WorldCorners();
    GetRect()->SetWorldPosition((corners[1] + corners[2]) / 2);
    _evaluateImage->SetActive(true);
    _evaluateImage->SetPicture(_evaluateSprites->at(_index));
    _showAnimation->Stop();
    _showAnimation->Play();
    _index = (_index + 1) % _evaluations->size();
}

void LiveSESettingEvaluationView::BeginLongLoop(const LiveSEMaster* master)
{
    EndLongLoop();
    Prepare(master, nullptr);
    _playback = _sePlayer->Play(Evaluation::Perfect);
}

void LiveSESettingEvaluationView::Prepare(const LiveSEMaster* master, Ref<Rect> button)
{
    if (master != _master || button != _showTransform)
        _index = 0;
    if (master != _master)
        _sePlayer.emplace(LiveSEMaster::GetAcbPath(master->Id));
    _master = master;
    _showTransform = button;
}
