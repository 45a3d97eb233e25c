#pragma once

#include "features/information/InformationListViewModel.h"
#include "framework/appbase/QZVPopupContentBase.h"

class InformationListView;
class Tab;

// All notices of the server, newest first, under three tabs.
class InformationListPopUp : public QZVPopupContentBase {
public:
    // Opens while the notices are fetched, and is done when they are listed. When that fails, it stays empty.
    Task<> ShowAsync() override;

private:
    void ShowBanners();
    void UpdateBadges();

    Wired<Tab> _tab{this, "_tab"};
    Wired<InformationListView> _view{this, "_view"};
    // Of the tab Contents, where each notice is a banner.
    Wired<InformationListView> _bannerView{this, "_bannerView"};
    // By InformationListMode.
    Wired<Node[]> _newBadges{this, "_newBadges"};
    std::optional<InformationListViewModel> _model;
};
