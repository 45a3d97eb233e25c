#pragma once

#include "features/options/OptionPanelBase.h"
#include "framework/appbase/QZVPopupContentBase.h"

class Tab;

namespace Engine {
class ScrollView;
}

// The frame of the settings: pages under tabs, whose edits are stored or dropped together.
class MultiTabOptionPopup : public QZVPopupContentBase {
public:
    // Done when it has opened.
    Task<> ShowAsync() override;
    // Lets every page write into Option::Current.
    void Apply();
    // Whether Option::Current differs from what it was at the opening.
    bool IsChangeSettingValue() const;

protected:
    void OnDestroy() override;

    WiredList<OptionPanelBase> _panels{this, "_panels"};

private:
    Task<> InitializePanelsAsync();

    Wired<Tab> _tab{this, "_tab"};
    Setting<std::vector<std::string>> _tabNames{this, "_tabNames"};
    Wired<Node[]> _tabContents{this, "_tabContents"};
    Wired<ScrollView> _scrollRect{this, "_scrollRect"};
    std::string _initOption;
    bool _isApplied = false;
};
