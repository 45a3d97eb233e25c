#pragma once

#include "features/club/customize/ClubEditSceneBase.h"

class ClubCustomizeDeckPowerView;
class ClubCustomizeItemListView;
class TutorialNavigator;

namespace Engine {
class Button;
class Label;
} // namespace Engine

// The screen on which the player places items in the club. It edits one of two club decks: the one that is shown on
// stage, or the one whose effects count in lives. Every change is saved at once.
class ClubCustomizePresenter : public ClubEditSceneBase {
public:
    using ClubEditSceneBase::InitializeAsync;

    static Task<> OpenAsync(bool editEffectDeck);

    Task<> InitializeAsync(bool editEffectDeck);
    Task<> FinishOpenAsync() override;

private:
    using ClubDeck = Shared::Objects::ClubDeck;

    void ListenToButtons();
    // Saves the deck. During the tutorial, this also completes the current step.
    Task<> SaveAsync(ClubDeck deck);
    Task<> TapItemAsync(ClubCustomizeModel::Item item);
    Task<> ResetAsync();
    Task<> RecommendAsync();
    Task<> ShowLiveViewAsync();
    void ShowChange();
    Task<> TakeThumbnailAsync();

    Wired<ClubCustomizeItemListView> _itemList{this, "_itemList"};
    Wired<Button> _itemListButton{this, "_itemListButton"};
    Wired<Button> _recommendButton{this, "_recommendButton"};
    Wired<Button> _resetButton{this, "_resetButton"};
    Wired<Button> _toggleFormationButton{this, "_toggleFormationButton"};
    Wired<Button> _hideUIButton{this, "_hideUIButton"};
    Wired<Button> _liveViewButton{this, "_liveViewButton"};
    Wired<Label> _deckNameText{this, "_deckNameText"};
    Wired<Camera> _thumbnailCamera{this, "_thumbnailCamera"};
    Wired<ClubCustomizeDeckPowerView> _deckPowerView{this, "_deckPowerView"};
    Ref<TutorialNavigator> _tutorialNavigator;
};
