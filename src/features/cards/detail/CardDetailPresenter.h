#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Button.h"
#include "features/cards/ISingleCardPresenter.h"

class CardDetailAffectionView;
class CardDetailStackView;
class CardDetailView;
class CardIllustExpandView;
class CardIllustView;
class CardTitleView;
class EpisodeButton;
class Tab;
struct EpisodeMaster;

class CardDetailPresenter : public StandardSceneBase, public ISingleCardPresenter {
public:
    using StandardSceneBase::InitializeAsync;

    Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) override;
    // Makes the screen open the tab with the index `*tab`, and update `*tab` whenever the player changes tabs. Call it
    // before the screen is initialized.
    void KeepTab(std::shared_ptr<int> tab) { _openTab = std::move(tab); }

protected:
    std::string BackgroundTexturePath() const override { return "ondemand/background/bg_member_detail.jpg"; }

private:
    void InitializeIllustration();
    void InitializeEpisode();
    void InitializeCharacterButton();
    void ShowProfileCardButton();

    Task<> ChangeIllustAsync();
    Task<> SetProfileCardAsync(std::shared_ptr<Shared::Objects::Card> card);
    Task<> ReadEpisodeAsync(const EpisodeMaster* episode);

    Wired<CardTitleView> _cardTitleView{this, "_cardTitleView"};
    Wired<CardIllustView> _cardIllustView{this, "_cardIllustView"};
    Wired<CardIllustExpandView> _cardIllustExpandView{this, "_cardIllustExpandView"};
    Wired<Tab> _tab{this, "_tab"};
    Wired<CardDetailView> _cardDetailView{this, "_cardDetailView"};
    Wired<CardDetailAffectionView> _affectionView{this, "_affectionView"};
    Wired<CardDetailStackView> _stackView{this, "_stackView"};
    Wired<Button> _illustChangeButton{this, "_illustChangeButton"};
    Wired<Button> _illustExpandButton{this, "_illustExpandButton"};
    Wired<Button> _setProfileCardButton{this, "_setProfileCardButton"};
    Wired<Button> _unsetProfileCardButton{this, "_unsetProfileCardButton"};
    Wired<EpisodeButton> _episodeButton{this, "_episodeButton"};
    Wired<Button> _characterTopButton{this, "_characterTopButton"};
    std::shared_ptr<Shared::Objects::Card> _card;
    std::shared_ptr<int> _openTab = std::make_shared<int>(0);
};
