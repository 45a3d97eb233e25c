#pragma once

#include "app/header/StandardSceneBase.h"

class CharacterAlbumListModel;
class CharacterAlbumListView;
class SortFilterButtonView;
class Tab;
struct CharacterMaster;

// All illustrations of one character, earned or not: the still ones and the premium ones on a tab each.
class CharacterAlbumPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    Task<> InitializeAsync(const CharacterMaster* character);

private:
    void ShowSortBar();

    Wired<CharacterAlbumListView> _listView{this, "_listView"};
    Wired<Tab> _tab{this, "_tab"};
    Wired<SortFilterButtonView> _sortFilterButton{this, "_sortFilterButton"};
    std::shared_ptr<CharacterAlbumListModel> _currentModel;
};
