#pragma once

#include "features/gacha/result/GachaResultInfoPanel.h"
#include "ui/carousel/PrerenderredCarousel.h"

// A page of the results. Only one that shows something new has an action, for when its cards are there.
struct GachaResultInfoCarouselCellData {
    std::vector<Shared::Services::GachaCard> DrawCards;
    std::function<void()> OnShowCardAnimation;
};

class GachaResultInfoCarouselCellView : public PrerenderedCarouselCellView<GachaResultInfoCarouselCellData> {
public:
    Task<> InitializeAsync(GachaType type);
    Task<> PlayShowCardAnimationAsync(CancelToken token);

protected:
    // It is drawn before the screen opens.
    void Render() override {}

private:
    Wired<GachaResultInfoPanel> _panel{this, "_panel"};
};

class GachaResultInfoCarouselCell : public PrerenderedCarouselCell<GachaResultInfoCarouselCellView> {};

class GachaResultInfoCarousel
    : public PrerenderredCarousel<GachaResultInfoCarouselCellView, GachaResultInfoCarouselCellData> {
public:
    using PrerenderredCarousel::SetData;
    void SetData(std::vector<Ref<GachaResultInfoCarouselCellView>> views) override;

    // Done when every page has its pictures.
    Task<> SetDataAsync(std::vector<GachaResultInfoCarouselCellData> pages, GachaType type);
    Task<> PlayShowAnimationAsync(CancelToken token);

private:
    std::vector<Ref<GachaResultInfoCarouselCellView>> _pages;
};
