#include "features/characters/top/CharacterTopPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "features/cards/training/ParameterUpgradePresenter.h"
#include "features/characters/CharacterBackgroundView.h"
#include "features/characters/CharacterDebugStarterBase.h"
#include "features/characters/Members.h"
#include "features/characters/rank/CharactorRankDetailPopUp.h"
#include "features/characters/select/CharacterSelectPresenter.h"
#include "features/characters/top/CharacterTopView.h"
#include "features/characters/units/CharacterUnitsPopup.h"
#include "features/navigator/CharacterModule.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"

class CardTopPresenter;

class CharacterTopDebugStarter : public CharacterDebugStarterBase<CharacterTopPresenter> {};

REGISTER_COMPONENT(CharacterTopPresenter, StandardSceneBase);
REGISTER_COMPONENT(CharacterTopDebugStarter);

namespace {

// The link scene:CharacterTop,CHARACTER opens this screen. CHARACTER is the character's id.
const SceneLink characterTopLink("CharacterTop", [](const LinkItems& items) {
    return CharacterSceneBase::With(CharacterMaster::Get(items.RequiredNumber(1)));
});

// Opens the screen of the navigator's character when the player holds the navigator. Does nothing while a character
// screen is open. Also does nothing if the character has no cards, which is the case for CafeStaff() and CafeMaster().
const HookUp visit(CharacterModule::Visit, [](const CharacterMaster* character) {
    const auto isTheirs = [=](const CardMaster* card) { return card->CharacterPrimaryKey == character->Id; };
    if (CardMaster::Any(isTheirs) && !SceneManager::CurrentScene().As<CharacterSceneBase>())
        CharacterTopPresenter::LoadAsync(character).Forget();
});

} // namespace

Task<> CharacterTopPresenter::LoadAsync(const CharacterMaster* character)
{
    return SceneManager::LoadSceneAsync(Type::Of<CharacterTopPresenter>(), With(character));
}

Task<> CharacterTopPresenter::InitializeInternalAsync()
{
    _titleHeaderModule->UpdateData(CommonTextType::Character, CommonTextType::CharacterTop);
    _context->AlbumTab = 0; // from this screen, the album opens on its first tab
    SoundExtensions::AddSE(_backButtonModule->OnClickInScene()).Add(this, [this] { GoBack(); });
    _backgroundView->SetData(_context->Character());
    _view->SetData(_context->Character());
    BindButtons();
    _view->OnSwipeHorizon().Subscribe(this, [this](SwipeDetector::Direction direction) { ShiftCharacter(direction); });
    _view->OnFigurePush().Subscribe(
        this, [this] { _characterModule->TalkAsync(Live2DUIChatCategory::MenuCommon, false).Forget(); });
    return {};
}

Task<> CharacterTopPresenter::OpenAsync()
{
    _characterModule->ShowAsync(_context->Character()->Id, Live2DUIChatCategory::MenuCommon, Live2DUIPosition::Center)
        .Forget();
    return StandardSceneBase::OpenAsync();
}

void CharacterTopPresenter::BindButtons()
{
    const CharacterMaster* character = _context->Character();
    const auto leadTo = [this](Event<>& click, std::string sceneName) {
        click.Add(this, [this, sceneName] { SceneManager::LoadSceneAsync(sceneName, With(_context)).Forget(); });
    };
    leadTo(_view->OnProfileClick(), "CharacterProfile");
    leadTo(_view->OnAlbumClick(), "CharacterAlbum");
    leadTo(_view->OnCharacterRankClick(), "CharacterRankCheck");
    leadTo(_view->OnCostumeClick(), "CharacterClothSelect");

    const LinkItems story(fmt::format("ChapterSelect,Character,{}", character->Id));
    _view->OnCharacterStoryClick().Add(this, [story] { SceneLink::Open(story); });

    _view->OnParamUpgradeClick().Add(this,
                                     [character] { ParameterUpgradePresenter::OpenAsync(character->Id, 0).Forget(); });
    _view->OnRankRewardClick().Add(this,
                                   [character] { OpenPopupAsync<CharactorRankDetailPopUp>(character->Id).Forget(); });
    OnPress(this, _characterSelectButton, [this] { return OpenPopupAsync<CharacterUnitsPopup>(_context); });
}

// Goes back to the previous screen. But if the player has come here through CardTopPresenter and
// CharacterSelectPresenter, opens CharacterSelectPresenter with the band of the current character, because the player
// may have changed to another band here.
void CharacterTopPresenter::GoBack() const
{
    const Type cardTop = Type::Of<CardTopPresenter>();
    if (!SceneManager::ExistsInStack(Type::Of<CharacterSelectPresenter>()) || !SceneManager::ExistsInStack(cardTop))
        return BackButtonModule::CheckAndBack();
    SceneManager::DropSceneStack([cardTop](Type type) { return type == cardTop; });
    SceneManager::LoadSceneAsync(Type::Of<CharacterSelectPresenter>(),
                                 CharacterSelectPresenter::With({_context->Character()->Unit()->ImageIndex()}))
        .Forget();
}

void CharacterTopPresenter::ShiftCharacter(SwipeDetector::Direction direction)
{
    auto members = Members::Of(_context->Character()->Unit());
    // During a change of screen, UpdateCharacter() would change the character, but not show them.
    if (members.size() < 2 || SceneManager::IsLoading())
        return;
    if (direction == SwipeDetector::Direction::Right)
        std::ranges::reverse(members);
    // Compares ids instead of pointers, because an update of the tables replaces all rows while the screen is open.
    auto next = std::ranges::find(members, _context->Character()->Id, &CharacterMaster::Id);
    if (next == members.end() || ++next == members.end())
        next = members.begin();
    SoundPlayer::SE().Play(OutgameSE::Scroll);
    _context->UpdateCharacter(*next);
}
