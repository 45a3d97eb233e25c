#include "features/voltage/VoltageRecoveryItemSelectPopUp.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/CloneShown.h"
#include "features/voltage/RecoveryItemCell.h"
#include "features/voltage/RecoveryItems.h"
#include "framework/appbase/Popup.h"
#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"

REGISTER_COMPONENT(VoltageRecoveryItemSelectPopUp, QZVPopupContentBase);

Task<OrderedMap<int, int>> VoltageRecoveryItemSelectPopUp::ChooseAsync()
{
    return _answer.WhenClosedAsync(OpenAsync());
}

Task<> VoltageRecoveryItemSelectPopUp::OpenAsync()
{
    SetTitle(CommonTextType::ItemUseNumberSelect);
    _initialValue = Player::Data->Voltage.GetCurrentValue();
    _initialValueText->SetNumber(_initialValue);
    _mostValueText->SetNumber(CommonValueTypeExtensions::GetValue(CommonValueType::VoltageMaxAllowCount));

    co_await AddCancelButtonAsync();
    _decideButton = co_await AddButtonAsync(CommonTextType::Recover, [this] { return DecideAsync(); });

    for (const StockMaster* item : OwnedRecoveryItems()) {
        const auto cell = _cells.emplace_back(CloneShown(_cellTemplate));
        cell->Initialize(item);
        cell->OnChanged().Subscribe(this, [this](float) { ShowResult(); });
    }
    _list->GetRect()->SetHeight(std::min(_list->GetRect()->Height(), _list->Content()->Height()));
    ShowResult();
    co_await ShowAsync();
}

void VoltageRecoveryItemSelectPopUp::ShowResult()
{
    int result = _initialValue;
    for (const auto& cell : _cells)
        result += cell->Recovery();
    _recoveryValueText->SetNumber(result);
    _decideButton->SetInteractable(result != _initialValue);

    const int room = CommonValueTypeExtensions::GetValue(CommonValueType::VoltageMaxAllowCount) - result;
    for (const auto& cell : _cells)
        cell->LimitTo(cell->Recovery() + room);
}

Task<> VoltageRecoveryItemSelectPopUp::DecideAsync()
{
    if (!co_await Popup().ShowOkCancelPopupAsync(CommonTextType::UseSelectedItemsToRecoverVoltageConfirm))
        co_return;
    OrderedMap<int, int> counts;
    for (const auto& cell : _cells) {
        if (cell->UsingNum() > 0)
            counts[cell->Item()->Id] = cell->UsingNum();
    }
    _answer.Give(std::move(counts));
}
