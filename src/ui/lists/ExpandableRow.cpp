#include "ui/lists/ExpandableRow.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/motion/Animated.h"
#include "engine/motion/Sequence.h"
#include "engine/tasks/Combinators.h"
#include "framework/input/InputBlockController.h"

REGISTER_COMPONENT(ExpandableRow);

void ExpandableRow::OnWake()
{
    _toggle->OnChanged.Add(this, [this](bool isOn) { ToggleAsync(isOn).Forget(); });
    _expandableMask->SetHeight(0);
    _toggleIcon->SetScale({1, -1, 1});
}

Task<> ExpandableRow::ToggleAsync(bool isOn)
{
    const auto block = InputBlockController::BlockWithUsing();
    SoundPlayer::SE().Play(isOn ? OutgameSE::OK : OutgameSE::Cancel);
    if (isOn && !_dataAlreadySet) {
        if (const auto filled = co_await Outcome(SetExpandDataAsync()); !filled) {
            _toggle->SetSilently(false);
            filled.Rethrow();
        }
        _dataAlreadySet = true;
    }

    // Subtracts the height of the mask, and not that of the body: the body may have changed its height since the row
    // was opened, but the mask has not.
    const float closedHeight = GetRect()->Height() - _expandableMask->Height();
    const float bodyHeight = isOn ? _expandable->Height() : 0;
    _onSizeSet.Emit(closedHeight + bodyHeight);
    co_await Sequence()
        .Append(Animated::Height(_expandableMask), bodyHeight, ToggleDuration)
        .Join(Animated::Height(GetRect()), closedHeight + bodyHeight, ToggleDuration)
        .Join(Animated::ScaleY(_toggleIcon), isOn ? 1.f : -1.f, ToggleDuration)
        .Play(this);
}
