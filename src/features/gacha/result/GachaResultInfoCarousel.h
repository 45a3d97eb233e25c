#pragma once

#include "features/gacha/result/GachaResultInfoPanel.h"
#include "ui/carousel/PrerenderredCarousel.h"

// A page of the results. If OnShowCardAnimation is set, the cards appear one after the other, and then this function is
// called. If it is empty, the player has seen the page before, so all cards are there at once.
struct GachaResultInfoCarouselCellData {
    std::vector<Shared::Services::GachaCard> DrawCards;
    std::function<void()> OnShowCardAnimation;
};

class GachaResultInfoCarouselCellView : public PrerenderedCarouselCellView<GachaResultInfoCarouselCellData> {
public:
    Task<> InitializeAsync(GachaType type);
    Task<> PlayShowCardAnimationAsync(CancelToken token);

protected:
    // Does nothing, because InitializeAsync() has filled the page before the screen opened.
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

    // Completes when the pictures of all pages are loaded.
    Task<> SetDataAsync(std::vector<GachaResultInfoCarouselCellData> pages, GachaType type);
    Task<> PlayShowAnimationAsync(CancelToken token);

private:
    std::vector<Ref<GachaResultInfoCarouselCellView>> _pages;
};
