#pragma once

#include "features/options/OptionPanelBase.h"
#include "framework/appbase/QZVPopupContentBase.h"

class Tab;

namespace Engine {
class ScrollView;
}

// The base of the popups with settings. They have several pages under tabs, and all changes are either stored or
// dropped together.
class MultiTabOptionPopup : public QZVPopupContentBase {
public:
    // Completes when the popup has opened.
    Task<> ShowAsync() override;
    // Makes each page write the values of its controls into Option::Current().
    void Apply();
    // Whether Option::Current() has changed since the popup was opened.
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
