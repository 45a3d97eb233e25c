#include "features/cards/detail/CardDetailPresenter.h"

#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "features/cards/ProfileCard.h"
#include "features/cards/SingleCardDebugStarterBase.h"
#include "features/cards/detail/CardDetailAffectionView.h"
#include "features/cards/detail/CardDetailStackView.h"
#include "features/cards/detail/CardDetailView.h"
#include "features/cards/detail/EpisodeButton.h"
#include "features/cards/illust/CardIllustExpandView.h"
#include "features/cards/illust/CardIllustView.h"
#include "features/story/AdvPlayer.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/ICardService.h"
#include "ui/cards/CardTitleView.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

using namespace Shared::Objects;

class CardDetailDebugStarter : public SingleCardDebugStarterBase<CardDetailPresenter> {};

REGISTER_COMPONENT(CardDetailPresenter, StandardSceneBase);
REGISTER_COMPONENT(CardDetailDebugStarter);

Task<> CardDetailPresenter::InitializeAsync(std::shared_ptr<Card> card)
{
    _card = std::move(card);
    _titleHeaderModule->UpdateData(CommonTextType::Unit, CommonTextType::MemberDetail);
    _cardTitleView->SetData(*_card);
    InitializeIllustration();
    InitializeEpisode();
    InitializeCharacterButton();

    ShowProfileCardButton();
    OnPress(this, _setProfileCardButton, [this] { return SetProfileCardAsync(_card); });
    OnPress(this, _unsetProfileCardButton, [this] { return SetProfileCardAsync(nullptr); }, OutgameSE::Cancel);

    _cardDetailView->SetData(_card);
    _affectionView->SetData(*_card);
    _stackView->SetData(*_card);
    const std::vector tabs{CommonTextType::BasicInformation, CommonTextType::Affection, CommonTextType::CardStackInfo};
    const auto toggles = _tab->Create(tabs);
    ToggleExtensions::ResetToggles(toggles, *_openTab);
    ToggleExtensions::OnSelectChanged(toggles, false).Subscribe(this, [this](int tab) { *_openTab = tab; });
    ToggleExtensions::SetTabContent(toggles,
                                    {_cardDetailView->GetNode(), _affectionView->GetNode(), _stackView->GetNode()});
    return {};
}

void CardDetailPresenter::InitializeIllustration()
{
    _cardIllustView->SetData(*_card);
    _illustChangeButton->SetInteractable(_card->GetNextIllustType() != _card->IllustType);
    OnPress(this, _illustChangeButton, [this] { return ChangeIllustAsync(); }, OutgameSE::Select);
    _cardIllustExpandView->SetSmallImage(_cardIllustView->Illust());
    OnPress(this, _illustExpandButton, [this] { _cardIllustExpandView->Expand(_card.get()); });
}

void CardDetailPresenter::InitializeEpisode()
{
    const EpisodeMaster* episode = EpisodeMaster::GetOrDefault({EpisodeCategory::Card, _card->Id});
    const EpisodeStatus status = _card->GetEpisodeStatus();
    const bool isLocked = status == EpisodeStatus::Locked;
    _episodeButton->SetActive(episode != nullptr);
    if (!episode)
        return;

    _episodeButton->SetTitle(episode->Title);
    _episodeButton->SetLockedIconActive(isLocked);
    _episodeButton->SetAchieveIconActive(status < EpisodeStatus::ReadCompleted && !episode->Rewards().empty());
    SoundExtensions::AddSE(_episodeButton->OnPlayClick()).Add(this, [this, episode, isLocked] {
        if (!isLocked)
            return ReadEpisodeAsync(episode).Forget();
        const int needed = _card->Master()->GetEpisodeRewardMaster()->Affection;
        Popup(CommonTextType::UnlockCondition)
            .ShowOkPopupAsync(Format(CommonTextType::UnlockWhenAffectionAbove, needed), CommonTextType::Close)
            .Forget();
    });
}

void CardDetailPresenter::InitializeCharacterButton()
{
    const LinkItems link(fmt::format("CharacterTop,{}", _card->Master()->CharacterPrimaryKey));
    OnPress(this, _characterTopButton, [link] { SceneLink::Open(link); });
}

void CardDetailPresenter::ShowProfileCardButton()
{
    const auto& shown = Player::Data->Profile->ProfileCard;
    const bool isSet = shown && shown->Id == _card->Id;
    _setProfileCardButton->SetActive(!isSet);
    _unsetProfileCardButton->SetActive(isSet);
}

Task<> CardDetailPresenter::ChangeIllustAsync()
{
    const auto service = ApiClient::Create<Shared::Services::ICardService>();
    co_await Merged(service.ChangeIllustTypeAsync(_card->Id, _card->GetNextIllustType()),
                    [card = _card](const std::shared_ptr<Card>& changed) { card->IllustType = changed->IllustType; });
    // Removes the old illustration, so that it cannot be enlarged while the new one is loading.
    _cardIllustView->Illust()->SetTexture(nullptr);
    _cardIllustView->SetData(*_card);
}

Task<> CardDetailPresenter::SetProfileCardAsync(std::shared_ptr<Card> card)
{
    co_await ChangeProfileCardAsync(std::move(card));
    ShowProfileCardButton();
}

Task<> CardDetailPresenter::ReadEpisodeAsync(const EpisodeMaster* episode)
{
    const auto known = Player::GetOrCreateEpisode(episode->Category, episode->Id, EpisodeStatus::Unlocked);
    if (!co_await AdvPlayer::PlayWithConfirmPopupAsync({known}))
        co_return;
    _episodeButton->SetAchieveIconActive(false);
    _statusHeaderModule->UpdateDiamondText();
}
