#pragma once

#include "master/live/LiveSEMaster.h"
#include "ui/lists/SelectableListItemViewBase.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class LiveSEButton;

class LiveSEPackContentCell : public SelectableListItemViewBase<const LiveSEMaster*> {
public:
    void UpdateData(const LiveSEMaster* const& sound) override;
    void Select(bool isSelected) { _select->SetActive(isSelected); }

private:
    Wired<LiveSEButton> _seButton{this, "_seButton"};
    Wired<Node> _select{this, "_select"};
};

class LiveSEPackContentView : public SelectableVerticalGridListManager<LiveSEPackContentCell, const LiveSEMaster*> {
public:
    // Marks this sound as picked. With null, no sound is marked.
    void Select(const LiveSEMaster* sound);

protected:
    void UpdateData(Ref<LiveSEPackContentCell> view, int dataId) override;

private:
    const LiveSEMaster* _selected = nullptr;
};
