#pragma once

#include "features/gacha/result/GachaResultInfoPanel.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

// One candidate of an audition, which is a set of cards. `Sequence` numbers the candidates from 0.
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

// Lists all candidates that were drawn in an audition. The popup does not close by itself when a candidate is selected:
// close it in a handler of OnSelected().
class AuditionGachaResultListPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    const Stream<AuditionGachaResultListCellData>& OnSelected() const { return _listView->OnSelected(); }

    // Completes when the popup is open.
    Task<> ShowAsync(std::vector<std::vector<Shared::Services::GachaCard>> auditionCards);

private:
    Wired<AuditionGachaResultListView> _listView{this, "_listView"};
};
