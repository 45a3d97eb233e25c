#pragma once

#include "features/characters/CharacterSceneBase.h"

class CharacterAlbumListModel;
class CharacterAlbumListView;
class CharacterBackgroundView;
class SortFilterButtonView;
class Tab;

namespace Engine {
class Label;
}

// The screen with all illustrations of one character, even those that the player has not unlocked yet. One tab has the
// illustrations that do not move, the other the animated ones of premium cards.
class CharacterAlbumPresenter : public CharacterSceneBase {
protected:
    Task<> InitializeInternalAsync() override;

private:
    void ShowSortBar();
    void ExplainEmptyPage();

    Wired<CharacterBackgroundView> _backgroundView{this, "_backgroundView"};
    Wired<CharacterAlbumListView> _listView{this, "_listView"};
    Wired<Tab> _tab{this, "_tab"};
    Wired<Label> _emptyText{this, "_emptyText"};
    Wired<Node> _filterHint{this, "_filterHint"};
    Wired<SortFilterButtonView> _sortFilterButton{this, "_sortFilterButton"};
    std::shared_ptr<CharacterAlbumListModel> _currentModel;
};
