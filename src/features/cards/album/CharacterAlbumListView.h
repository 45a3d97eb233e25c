#pragma once

#include "engine/text/Label.h"
#include "features/cards/album/CharacterAlbumListModel.h"
#include "features/cards/illust/PremiumCardManager.h"
#include "framework/list/VerticalGridListManager.h"
#include "ui/buttons/HoldButton.h"

class CardIllustExpandView;
class CardIllustView;

struct CharacterAlbumListContext {
    Ref<CardIllustExpandView> ExpandView;
    CardIllustSource Source; // loads the animated illustrations when they are enlarged
};

// One illustration of an album. A press enlarges it or, when it is locked, tells how it can be unlocked.
class CharacterAlbumListCell
    : public ListItemViewBase<CharacterAlbumCardData, std::shared_ptr<CharacterAlbumListContext>> {
public:
    void UpdateData(const CharacterAlbumCardData& data) override;

protected:
    void OnWake() override;

private:
    Task<> PressAsync();
    Task<> ExpandAsync();

    Wired<HoldButton> _holdButton{this, "_holdButton"};
    Wired<CardIllustView> _illustView{this, "_illustView"};
    Wired<Node> _blackCover{this, "_blackCover"};
    std::optional<CharacterAlbumCardData> _data;
};

class CharacterAlbumListView : public VerticalGridListManager<CharacterAlbumListCell, CharacterAlbumCardData,
                                                              std::shared_ptr<CharacterAlbumListContext>> {
public:
    void Initialize(int unlockedCount, int totalCount);

private:
    Wired<Label> _unlockRate{this, "_unlockRate"};
    Wired<CardIllustExpandView> _expandView{this, "_expandView"};
};
