#include "live/start/VoltageMultiplierSelectButtonView.h"

#include "engine/streams/Timer.h"
#include "framework/ui/OnPress.h"
#include "live/start/LiveStartButtonView.h"
#include "shared/Player.h"
#include "ui/screen/FlyOut.h"

REGISTER_COMPONENT(VoltageMultiplierSelectButtonView);

void VoltageMultiplierSelectButtonView::Initialize(VoltageMultiplierForm form)
{
    // The view is refreshed regularly, because stamina comes back with time.
    constexpr float RefreshSeconds = 0.3f;

    _form = form;
    _button->SetInteractable(form != VoltageMultiplierForm::Lesson);
    OnPress(this, _button, [this] { FlyOut::Toggle(_selectView->GetNode()); });
    _selectView->Initialize(form);
    _selectView->OnChanged.Add(this, [this] { UpdateView(); });
    Every(this, RefreshSeconds, [this] { UpdateView(); }, Begin::Now);
}

void VoltageMultiplierSelectButtonView::InitializeStockUse()
{
    SetActive(false);
    _startButtonView->SetStockOnly();
}

void VoltageMultiplierSelectButtonView::Disable()
{
    _button->SetInteractable(false);
    _selectView->SetActive(false);
}

void VoltageMultiplierSelectButtonView::UpdateView()
{
    if (_form == VoltageMultiplierForm::Lesson)
        return _startButtonView->SetLesson();

    _selectView->UpdateView();
    const int requested = _selectView->RequestedCount();
    const int stamina = Player::Data->Voltage.GetCurrentValue();
    if (_form == VoltageMultiplierForm::Battle) {
        _useCount = std::min(requested, stamina);
        _startButtonView->SetBattle(_useCount, stamina < requested);
    } else {
        _useCount = stamina == 0 ? requested : std::min(requested, stamina);
        _startButtonView->SetNormal(_useCount, requested, stamina < requested);
    }
}
