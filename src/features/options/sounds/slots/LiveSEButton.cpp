#include "features/options/sounds/slots/LiveSEButton.h"

#include "engine/scene/Scenes.h"
#include "features/options/sounds/slots/LiveSESettingEvaluationView.h"
#include "master/live/LiveSEMaster.h"

REGISTER_COMPONENT(LiveSEButton, SingleTouchButton);

void LiveSEButton::SetData(const LiveSEMaster* master)
{
    _master = master;
    _buttonText->SetText(master->Name);
    const auto category = static_cast<std::size_t>(master->Category);
    _buttonImage->SetPicture(category < _buttonImages->size() ? _buttonImages->at(category) : nullptr);
}

void LiveSEButton::PointerDown(const PointerEvent& event)
{
    SingleTouchButton::PointerDown(event);
    _isLooping = IsInteractable() && _master->IsLongLoop() && EvaluationView();
    if (_isLooping)
        _evaluationView->BeginLongLoop(_master);
}

void LiveSEButton::PointerUp(const PointerEvent& event)
{
    EndLongLoop();
    SingleTouchButton::PointerUp(event);
}

void LiveSEButton::PointerExit(const PointerEvent& event)
{
    SingleTouchButton::PointerExit(event);
    EndLongLoop();
}

void LiveSEButton::OnWake()
{
    OnClick.Add(this, [this] { PreviewAsync().Forget(); });
}

void LiveSEButton::OnInactive()
{
    EndLongLoop();
    SingleTouchButton::OnInactive();
}

// Plays the button's sound, unless the same tap puts another sound into the button's slot. In that case,
// LiveSESettingPresenter calls LiveSESettingEvaluationView::Pause(), which makes the next Play() do nothing. So this
// function waits one frame before it calls Play().
Task<> LiveSEButton::PreviewAsync()
{
    co_await NextFrame();
    if (EvaluationView())
        _evaluationView->Play(_master, GetRect());
}

void LiveSEButton::EndLongLoop()
{
    if (std::exchange(_isLooping, false) && _evaluationView)
        _evaluationView->EndLongLoop();
}

Ref<LiveSESettingEvaluationView> LiveSEButton::EvaluationView()
{
    if (!_evaluationView)
        _evaluationView = FindFirst<LiveSESettingEvaluationView>();
    return _evaluationView;
}
