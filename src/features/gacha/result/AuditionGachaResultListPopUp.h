#pragma once

#include "features/gacha/result/GachaResultInfoPanel.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

// One set of an audition's candidates; the first has the sequence 0.
struct AuditionGachaResultListCellData {
    int Sequence = 0;
    std::vector<Shared::Services::GachaCard> DrawCards;
};

class AuditionGachaResultListCell : public SelectableListItemViewBase<AuditionGachaResultListCellData> {
public:
    void UpdateData(const AuditionGachaResultListCellData& data) override;

private:
    Wired<GachaResultInfoPanel> _panel{this, "_panel"};
};

class AuditionGachaResultListView
    : public SelectableVerticalGridListManager<AuditionGachaResultListCell, AuditionGachaResultListCellData> {};

// All sets of an audition's candidates. It is for its opener to close it when one is chosen.
class AuditionGachaResultListPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    const Stream<AuditionGachaResultListCellData>& OnSelected() const { return _listView->OnSelected(); }

    // Done when it has opened.
    Task<> ShowAsync(std::vector<std::vector<Shared::Services::GachaCard>> auditionCards);

private:
    Wired<AuditionGachaResultListView> _listView{this, "_listView"};
};
