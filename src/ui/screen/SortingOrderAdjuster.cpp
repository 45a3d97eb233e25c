#include "ui/screen/SortingOrderAdjuster.h"

REGISTER_COMPONENT(SortingOrderAdjuster);

namespace {

std::vector<Ref<Canvas>>& Overlays()
{
    static auto* overlays = new std::vector<Ref<Canvas>>;
    return *overlays;
}

} // namespace

void SortingOrderAdjuster::OnWake()
{
    if (!_canvas)
        _canvas = GetNode()->GetOrAdd<Canvas>();
    std::erase(Overlays(), nullptr);
    int order = MinSortOrder;
    for (const Ref<Canvas>& overlay : Overlays())
        order = std::max(order, overlay->SortingOrder() + 1);
    _canvas->SetSortingOrder(order);
    Overlays().push_back(_canvas);
}

void SortingOrderAdjuster::OnDestroy()
{
    std::erase(Overlays(), Ref<Canvas>(_canvas));
}
