#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "shared/objects/Reward.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class RewardIcon;
struct GachaMaster;

// A card or an item that the player can choose; just one of the ids is set.
struct GachaSelectBonusChoice {
    Shared::Objects::Reward Reward; // 0 of a card for which there is no room
    std::optional<int> CardId;
    std::optional<int> RewardId;
};

class GachaSelectBonusItemView : public SelectableListItemViewBase<GachaSelectBonusChoice> {
public:
    void UpdateData(const GachaSelectBonusChoice& choice) override;

private:
    Wired<RewardIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
    Wired<Node> _ownedCover{this, "_ownedCover"};
    Wired<Label> _buttonName{this, "_buttonName"};
    Wired<Button> _receiveButton{this, "_receiveButton"};
};

class GachaSelectBonusListView
    : public SelectableVerticalGridListManager<GachaSelectBonusItemView, GachaSelectBonusChoice> {};

// Lets the player choose what so many draws have earned.
class GachaSelectBonusListPopup : public QZVPopupContentBase {
public:
    // Gives the draws that remain on the gauge, when the choice has been received and shown. Nothing when there was
    // nothing to be had, or the server has refused.
    static Task<std::optional<int>> ShowAsync(const GachaMaster* gacha);

private:
    struct Received {
        Shared::Objects::Reward Reward;
        int Count = 0;
    };

    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(const GachaMaster* gacha);
    Task<> ChooseAsync(const GachaMaster* gacha, GachaSelectBonusChoice choice);
    // It has no button for that until a choice is refused.
    Task<> OfferToCloseAsync();

    Wired<GachaSelectBonusListView> _list{this, "_list"};
    bool _canClose = false;
    PopupAnswer<std::optional<Received>> _answer{this};
};

// Asks whether the choice is to be this one.
class GachaSelectBonusConfirmPopup : public QZVPopupContentBase {
public:
    Task<bool> ShowAsync(Shared::Objects::Reward reward);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(Shared::Objects::Reward reward);

    Wired<RewardIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
    PopupAnswer<bool> _answer{this};
};
