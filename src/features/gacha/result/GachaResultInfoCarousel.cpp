#include "features/gacha/result/GachaResultInfoCarousel.h"

#include "engine/tasks/Combinators.h"

REGISTER_COMPONENT(GachaResultInfoCarouselCellView);
REGISTER_COMPONENT(GachaResultInfoCarouselCell, LoopCellBase);
REGISTER_COMPONENT(GachaResultInfoCarousel, LoopListBase);

Task<> GachaResultInfoCarouselCellView::InitializeAsync(GachaType type)
{
    const bool isRenderImmediately = !_data.OnShowCardAnimation;
    return _panel->PrepareGachaResultsAsync(_data.DrawCards, isRenderImmediately, type, /*canShowCardDetail*/ true);
}

Task<> GachaResultInfoCarouselCellView::PlayShowCardAnimationAsync(CancelToken token)
{
    return _panel->PlayShowAnimationAsync(_data.OnShowCardAnimation, token);
}

void GachaResultInfoCarousel::SetData(std::vector<Ref<GachaResultInfoCarouselCellView>> views)
{
    _pages = views;
    PrerenderredCarousel::SetData(std::move(views));
}

Task<> GachaResultInfoCarousel::SetDataAsync(std::vector<GachaResultInfoCarouselCellData> pages, GachaType type)
{
    SetData(pages);
    std::vector<Task<>> preparations;
    for (const auto& page : _pages)
        preparations.push_back(page->InitializeAsync(type));
    return WhenAll(std::move(preparations));
}

Task<> GachaResultInfoCarousel::PlayShowAnimationAsync(CancelToken token)
{
    std::vector<Task<>> animations;
    for (const auto& page : _pages)
        animations.push_back(page->PlayShowCardAnimationAsync(token));
    return WhenAll(std::move(animations));
}
