#pragma once

#include "features/quests/QuestMusicView.h"
#include "framework/appbase/QZVPopupContentBase.h"

class CardIcon;
class ClubBackgroundModule;
class ClubItemListPopUpItemCell;
class Tab;

// Everything that a quest's block fixes for its live: the song, the club, the deck and the settings, on a tab each.
class QuestCheckPopup : public QZVPopupContentBase {
public:
    // Done when it has opened.
    Task<> ShowAsync(const QuestBlockMaster* quest);

protected:
    // The preview ends with the popup, whatever closes it.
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
