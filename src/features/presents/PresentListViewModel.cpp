#include "features/presents/PresentListViewModel.h"

#include "ui/extensions/EnumerableExtensions.h"

using Shared::Objects::Present;
using Shared::Services::PresentResponse;

PresentListViewModel::PresentListViewModel(PresentResponse response, Type type)
    : SelectedType(type), _response(std::move(response))
{
}

void PresentListViewModel::Update(const PresentResponse& response)
{
    for (const auto& [id, present] : response.Presents)
        _response.Presents.insert_or_assign(id, present);
    if (SelectedType.Get() == Type::Presents)
        SelectedType.Notify();
    else
        SelectedType.Set(Type::Presents);
}

std::vector<Present> PresentListViewModel::GetPresentData() const
{
    if (SelectedType.Get() == Type::Deliveries)
        return _response.Deliveries;

    std::vector<Present> presents;
    for (const auto& [id, present] : _response.Presents) {
        if (present.ReceivedAt.has_value() == (SelectedType.Get() == Type::ReceivedPresents))
            presents.push_back(present);
    }
    const auto latestDate = [](const Present& present) { return present.ReceivedAt.value_or(present.CreatedAt); };
    return EnumerableExtensions::OrderBy(std::move(presents), latestDate, SortDirection::Descending);
}
