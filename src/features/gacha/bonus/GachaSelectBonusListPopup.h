#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "shared/objects/Reward.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class RewardIcon;
struct GachaMaster;

// A bonus that the player can choose. It is a card or another reward, so only one of the two ids is set.
struct GachaSelectBonusChoice {
    // Reward.Num is 0 if the player cannot choose this bonus: they already have the reward, or have no room for another
    // copy of the card.
    Shared::Objects::Reward Reward;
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

// Lets the player choose one of several bonuses, after a certain number of drawn cards.
class GachaSelectBonusListPopup : public QZVPopupContentBase {
public:
    // Completes when the player has closed the message about the bonus that they have received. Returns how many drawn
    // cards already count towards the next bonus. Returns nothing if the player has not received a bonus.
    static Task<std::optional<int>> ShowAsync(const GachaMaster* gacha);

private:
    struct Received {
        Shared::Objects::Reward Reward;
        int Count = 0;
    };

    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(const GachaMaster* gacha);
    Task<> ChooseAsync(const GachaMaster* gacha, GachaSelectBonusChoice choice);
    // Adds a close button when the server has refused a choice. At first the popup has none, because the player has to
    // choose.
    Task<> OfferToCloseAsync();

    Wired<GachaSelectBonusListView> _list{this, "_list"};
    bool _canClose = false;
    PopupAnswer<std::optional<Received>> _answer{this};
};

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
