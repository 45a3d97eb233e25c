#include "features/exchange/PollingPlaceCandidateListView.h"

#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(PollingPlaceCandidateView);
REGISTER_COMPONENT(PollingPlaceCandidateListView);

void PollingPlaceCandidateView::OnWake()
{
    _button->OnClick.Add(this, [this] { _onSelected.Emit(ExchangeItemModel(_data.value())); });
}

void PollingPlaceCandidateView::UpdateData(const ExchangeItemModel& model)
{
    _data = model;
    _button->SetInteractable(model.CanExchange());
    _votes->SetAmount(model.ExchangedCount);
    ShowPictureAsync(model.Master).Forget();
}

Task<> PollingPlaceCandidateView::ShowPictureAsync(const ExchangeItemMaster* candidate)
{
    co_await TextureExtensions::BindAsync(candidate->GetPollingPlaceCandidateImage(), _image);
    if (_image->GetTexture())
        _image->NativeSize();
}

void PollingPlaceCandidateListView::InitializeCell(Ref<PollingPlaceCandidateView> cell)
{
    cell->OnSelected().Subscribe(this, [this](const ExchangeItemModel& candidate) { _onSelected.Emit(candidate); });
}

Task<> PollingPlaceCandidateListView::SetListAsync(std::vector<ExchangeItemModel> candidates)
{
    const int thisList = ++_listsBegun;
    Clear();
    _emptyMessage->SetActive(candidates.empty());
    if (candidates.empty())
        co_return;

    const auto picture = co_await Outcome(candidates.front().Master->GetPollingPlaceCandidateImage());
    if (thisList != _listsBegun)
        co_return;
    for (const ExchangeItemModel& candidate : candidates) {
        const Ref<PollingPlaceCandidateView> cell = GetCell();
        cell->SetActive(true);
        cell->UpdateData(candidate);
    }
    if (picture && *picture)
        _gridListLayout->SetCellSize((*picture)->Size() + Cells().front()->CellMargin());
}
