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
    // Called when the player taps an honour that is not in a slot yet. Honours in a slot ignore taps. Their buttons are
    // still enabled, because a long press on them opens an explanation.
    Event<> _onChosen;
    Wired<HonorIcon> _icon{this, "_icon"};
    Wired<Node> _select{this, "_select"};
    Wired<Node> _equipped{this, "_equipped"};
};

// Lists the honours that the player has. An honour that is already in a slot cannot be chosen again.
class HonorListScrollView
    : public SelectableVerticalGridListManager<HonorListCell, const HonorMaster*, std::shared_ptr<HonorModel>> {};
