#pragma once

#include "features/cards/list/CardListContext.h"
#include "ui/lists/SelectableListItemViewBase.h"

// One card of a list.
class CardListCell
    : public SelectableListItemViewBase<std::shared_ptr<Shared::Objects::Card>, std::shared_ptr<CardListContext>> {
public:
    Event<>& OnSelected() override { return _icon->OnClick(); }

    // The picture waits for LoadPicture.
    void UpdateData(const std::shared_ptr<Shared::Objects::Card>& card) override;
    void LoadPicture();

private:
    Wired<CardIcon> _icon{this, "_icon"};
    Wired<Node> _isTakenText{this, "_isTakenText"};
    bool _needsPicture = false;
};
