#pragma once

#include "engine/streams/Property.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "features/club/screen/ClubPresenter.h"

// The controls in the player's own club: buttons for everything that can be done there, and arrows that choose the club
// deck on stage.
class MyClubView : public Component {
public:
    void Initialize(Ref<ClubBackgroundModule> background, bool hasNewScoreLog, ClubPresenter::Context context);
    // Points at the button that the tutorial wants to be pressed.
    void ShowTutorialNavigator();

private:
    void ListenToButtons(const ClubPresenter::Context& context);
    Task<> ReopenSoundPresetsAsync(ClubPresenter::Context context);
    Task<> ShowDeckAsync(int index);
    Task<> ChooseDeckAsync();
    void ShowDeckName();
    int IndexOfVisualDeck() const;

    Wired<Label> _deckNameText{this, "_deckNameText"};
    Wired<Button> _guestBookButton{this, "_guestBookButton"};
    Wired<Node> _guestBookNewIcon{this, "_guestBookNewIcon"};
    Wired<Button> _shopButton{this, "_shopButton"};
    Wired<Button> _seSettingButton{this, "_seSettingButton"};
    Wired<Node> _seSettingNewIcon{this, "_seSettingNewIcon"};
    Wired<Button> _clubCustomizeButton{this, "_clubCustomizeButton"};
    Wired<Button> _layoutButton{this, "_layoutButton"};
    Wired<Button> _itemListButton{this, "_itemListButton"};
    Wired<Button> _itemUpgradeButton{this, "_itemUpgradeButton"};
    Wired<Button> _prevArrow{this, "_prevArrow"};
    Wired<Button> _nextArrow{this, "_nextArrow"};

    Ref<ClubBackgroundModule> _background;
    std::vector<int> _deckIds;
    Property<int> _deckIndex;
};
