#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/list/VerticalGridListManager.h"
#include "shared/objects/Card.h"

class CardDetailPopupView;
class CardNameView;
struct GachaMaster;

// Shows one card in the list of pick-up cards: its values, and one of its illustrations, with a button to switch to the
// others. GachaPickupCardPopup shows each card as it is after all upgrades.
class GachaPickupCardView : public ListItemViewBase<std::shared_ptr<Shared::Objects::Card>> {
public:
    void UpdateData(const std::shared_ptr<Shared::Objects::Card>& card) override;

private:
    Wired<CardNameView> _nameView{this, "_nameView"};
    Wired<CardDetailPopupView> _detailView{this, "_detailView"};
    Subscription _disposable;
};

class GachaPickupCardListView
    : public VerticalGridListManager<GachaPickupCardView, std::shared_ptr<Shared::Objects::Card>> {};

class GachaPickupCardPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup is open.
    Task<> ShowAsync(const GachaMaster* gacha);

private:
    Wired<GachaPickupCardListView> _listView{this, "_listView"};
};
