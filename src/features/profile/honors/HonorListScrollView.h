#pragma once

#include "features/profile/honors/HonorModel.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class HonorIcon;

class HonorListCell : public SelectableListItemViewBase<const HonorMaster*, std::shared_ptr<HonorModel>> {
public:
    void UpdateData(const HonorMaster* const& honor) override;
    Event<>& OnSelected() override { return _onChosen; }

protected:
    void OnWake() override;

private:
    // A tap on one that is in a slot already does nothing, but a long press explains that too.
    Event<> _onChosen;
    Wired<HonorIcon> _icon{this, "_icon"};
    Wired<Node> _select{this, "_select"};
    Wired<Node> _equipped{this, "_equipped"};
};

// The honours that the player owns. One that is in a slot cannot be chosen again.
class HonorListScrollView
    : public SelectableVerticalGridListManager<HonorListCell, const HonorMaster*, std::shared_ptr<HonorModel>> {};
