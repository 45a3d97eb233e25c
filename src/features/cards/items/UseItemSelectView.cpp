#include "features/cards/items/UseItemSelectView.h"

#include "assets/sound/SoundExtensions.h"
#include "features/cards/items/UseItemSelectModel.h"
#include "master/items/StockMaster.h"
#include "ui/items/StockIcon.h"
#include "ui/text/NotFoundMessage.h"

REGISTER_COMPONENT(UseItemView);
REGISTER_COMPONENT(UseItemSelectView);

void UseItemView::OnWake()
{
    SoundExtensions::AddSE(_spinner);
    _spinner->OnValueChanged().Subscribe(this, [this] {
        if (_model)
            _model->UsingNum = _spinner->IntValue();
    });
}

void UseItemView::Initialize(UseItemModel& model)
{
    _model = &model;
    _icon->SetIconAsync(model.Master->Id).Forget();
    _itemName->SetText(model.Master->Name);
    _effect->SetText(fmt::format("+{}", model.EffectValue));
    _emphasisImage->SetActive(model.Type < UpgradeItemType::Normal);
}

void UseItemView::UpdateView()
{
    // SetMax() may change the value of the spinner, which also changes UsingNum (see OnWake()). So UsingNum is saved
    // before the call, and restored after it.
    const int usingNum = _model->UsingNum;
    _spinner->SetMax(static_cast<float>(_model->MaxUsableNum));
    _spinner->SetIntValue(_model->UsingNum = usingNum);
    _icon->SetNumText(_model->OwnedNum);
}

void UseItemSelectView::Show(std::shared_ptr<UseItemSelectModel> model)
{
    Clear();
    _model = std::move(model);
    std::vector<Ref<UseItemView>> rows;
    for (UseItemModel& item : _model->ItemModels()) {
        rows.push_back(GetCell());
        rows.back()->SetActive(true);
        rows.back()->Initialize(item);
    }
    _notFoundMessage->SetActive(rows.empty());

    _recalculation.End();
    _recalculation = _model->OnRecalculated().Subscribe(this, [rows] {
        for (const Ref<UseItemView>& row : rows)
            row->UpdateView();
    });
}

void UseItemSelectView::SetNotFoundMessage(std::string_view message)
{
    _notFoundMessage->SetMessage(message);
    _notFoundMessage->SetActive(!message.empty());
}

void UseItemSelectView::Update()
{
    if (_model)
        _model->Update();
}
