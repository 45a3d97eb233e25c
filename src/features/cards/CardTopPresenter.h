#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/widgets/Button.h"

class CharacterModule;

// The menu that leads to the decks, the list of cards, the stories, the characters and the training of cards.
class CardTopPresenter : public StandardSceneBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

private:
    ModuleField<CharacterModule> _characterModule{this, "_characterModule"};
    Wired<Button> _upgradeCardButton{this, "_upgradeCardButton"};
    Wired<Button> _upgradeSkillButton{this, "_upgradeSkillButton"};
    Wired<Button> _limitBreakButton{this, "_limitBreakButton"};
    Wired<Button> _stackButton{this, "_stackButton"};
    Wired<Button> _cardListButton{this, "_cardListButton"};
    Wired<Node> _storyNewBadge{this, "_storyNewBadge"};
    Wired<Node> _characterNewBadge{this, "_characterNewBadge"};
    Wired<ClipPlayer[]> _startAnimations{this, "_startAnimations"};
};
