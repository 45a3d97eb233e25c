#pragma once

#include "features/information/InformationListViewModel.h"
#include "framework/appbase/QZVPopupContentBase.h"

class InformationListView;
class Tab;

// Lists all notices of the server on three tabs, the newest first.
class InformationListPopUp : public QZVPopupContentBase {
public:
    // The popup opens while the notices are still being requested. The task completes when they are listed. If the
    // request fails, the list stays empty.
    Task<> ShowAsync() override;

private:
    void ShowBanners();
    void UpdateBadges();

    Wired<Tab> _tab{this, "_tab"};
    Wired<InformationListView> _view{this, "_view"};
    // The list for the tab Contents, which shows only the banner of each notice.
    Wired<InformationListView> _bannerView{this, "_bannerView"};
    // Indexed by InformationListMode.
    Wired<Node[]> _newBadges{this, "_newBadges"};
    std::optional<InformationListViewModel> _model;
};
