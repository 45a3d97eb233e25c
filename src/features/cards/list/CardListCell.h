#pragma once

#include "features/cards/list/CardListContext.h"
#include "ui/lists/SelectableListItemViewBase.h"

class CardListCell
    : public SelectableListItemViewBase<std::shared_ptr<Shared::Objects::Card>, std::shared_ptr<CardListContext>> {
public:
    Event<>& OnSelected() override { return _icon->OnClick(); }

    // Shows the card without its picture, which is only loaded by LoadPicture().
    void UpdateData(const std::shared_ptr<Shared::Objects::Card>& card) override;
    void LoadPicture();

private:
    Wired<CardIcon> _icon{this, "_icon"};
    Wired<Node> _isTakenText{this, "_isTakenText"};
    bool _needsPicture = false;
};
