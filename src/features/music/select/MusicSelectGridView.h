#pragma once

#include "features/music/select/IMusicSelectView.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class MusicSelectCell;

class MusicSelectGridCell : public SelectableListItemViewBase<ChartItem> {
public:
    Ref<MusicSelectCell> Cell() const { return _cell; }
    Event<>& OnSelected() override;
    void UpdateData(const ChartItem& item) override;

private:
    Wired<MusicSelectCell> _cell{this, "_cell"};
};

// Shows the songs as tiles or in lines, depending on the cell in the layout. The player taps a song to choose it.
class MusicSelectGridView : public SelectableVerticalGridListManager<MusicSelectGridCell, ChartItem>,
                            public IMusicSelectView {
public:
    void SetShown(bool isShown) override { SetActive(isShown); }
    const Stream<ChartItem>& OnSelected() const override { return SelectableList::OnSelected(); }
    const Stream<ChartItem>& OnHold() const override { return _onHold; }

    void SetData(std::vector<ChartItem> items) override;
    void Select(const ChartItem& item, bool needsRestorePosition) override;

protected:
    void UpdateData(Ref<MusicSelectGridCell> view, int dataId) override;

private:
    Setting<bool> _isOneLineMode{this, "_isOneLineMode"};
    Subject<ChartItem> _onHold;
    ChartItem _pickupChart;
    bool _playsZoom = true;
};
