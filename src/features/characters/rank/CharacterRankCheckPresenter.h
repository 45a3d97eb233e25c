#pragma once

#include "engine/text/Label.h"
#include "features/characters/CharacterSceneBase.h"

class CharacterBackgroundView;
class CharacterRankCheckListView;
class CharacterRankView;

// Shows how a character's rank is made up: the player's cards of this character, the sum of their card levels, and the
// sum of their skill levels. Cards with too little affection are listed, but not included in the sums.
class CharacterRankCheckPresenter : public CharacterSceneBase {
protected:
    Task<> InitializeInternalAsync() override;

private:
    Wired<CharacterRankView> _characterRank{this, "_characterRank"};
    Wired<Label> _textTotalCardLv{this, "_textTotalCardLv"};
    Wired<Label> _textTotalSkillLv{this, "_textTotalSkillLv"};
    Wired<Label> _textAttention{this, "_textAttention"};
    Wired<CharacterBackgroundView> _backgroundView{this, "_backgroundView"};
    Wired<CharacterRankCheckListView> _listView{this, "_listView"};
};
