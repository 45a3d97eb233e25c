#pragma once

#include "features/home/banners/BannerCell.h"
#include "ui/lists/SelectableVerticalGridListManager.h"
#include "ui/scrolling/SlidingWindow.h"

class BannerWindowGridCell : public SelectableListItemViewBase<Shared::Objects::HomeBanner> {
public:
    void UpdateData(const Shared::Objects::HomeBanner& banner) override { _baseCell->Show(banner); }

private:
    Wired<BannerPicture> _baseCell{this, "_baseCell"};
};

class BannerWindowGridList
    : public SelectableVerticalGridListManager<BannerWindowGridCell, Shared::Objects::HomeBanner> {};

// A window that slides in from the edge of the home screen, and shows all banners at once.
class BannerWindowView : public SlidingWindow {
public:
    void Show(std::vector<Shared::Objects::HomeBanner> homeBanners);

protected:
    void OnStart() override;

private:
    Wired<BannerWindowGridList> _list{this, "_list"};
};
