#pragma once

#include "features/quests/QuestMusicView.h"
#include "framework/appbase/QZVPopupContentBase.h"

class CardIcon;
class ClubBackgroundModule;
class ClubItemListPopUpItemCell;
class Tab;

// Shows what a quest block (one live of a quest map) prescribes, on four tabs: the song, the club, the deck and the
// live settings.
class QuestCheckPopup : public QZVPopupContentBase {
public:
    // The task ends once the popup has opened.
    Task<> ShowAsync(const QuestBlockMaster* quest);

protected:
    // Ends the preview of the falling notes, no matter how the popup was closed.
    void OnDestroy() override;

private:
    using QZVPopupContentBase::ShowAsync;

    void CreateTabs();
    void ShowSong(const QuestBlockMaster& quest);
    void ShowClub(const QuestBlockMaster& quest);
    void ShowDeck(const QuestBlockMaster& quest);
    void ShowOptions(const QuestBlockMaster& quest);
    Task<> StartPreviewAsync(const QuestBlockMaster* quest);

    Wired<Tab> _tab{this, "_tab"};
    Wired<Node[]> _tabContents{this, "_tabContents"};

    Wired<QuestMusicView> _musicView{this, "_musicView"};
    Wired<TextureImage> _clubImage{this, "_clubImage"};
    Wired<Button> _musicInfoButton{this, "_musicInfoButton"};

    Wired<ClubItemListPopUpItemCell> _itemBase{this, "_itemBase"};
    Wired<Node> _itemEmptyMessage{this, "_itemEmptyMessage"};

    Wired<CardIcon[]> _cardIcons{this, "_cardIcons"};

    Wired<Label> _optionTitle{this, "_optionTitle"};
    Wired<Label> _optionDescription{this, "_optionDescription"};
    Wired<Node> _optionCategoryBase{this, "_optionCategoryBase"};
    Wired<Node> _optionItemBase{this, "_optionItemBase"};

    Ref<ClubBackgroundModule> _stage;
};
