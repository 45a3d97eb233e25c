#include "features/characters/clothes/CharacterClothSelectPresenter.h"

#include "app/header/BackButtonModule.h"
#include "app/header/MenuButtonModule.h"
#include "app/header/StatusHeaderModule.h"
#include "app/header/TitleHeaderModule.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/canvas/Canvas.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Waits.h"
#include "features/characters/CharacterBackgroundView.h"
#include "features/characters/CharacterDebugStarterBase.h"
#include "features/characters/clothes/ClothSelectView.h"
#include "features/characters/top/CharacterAbstractView.h"
#include "features/characters/units/CharacterUnitsPopup.h"
#include "features/navigator/CharacterModule.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/ICharacterService.h"
#include "ui/screen/CanvasHider.h"
#include "ui/screen/CanvasScalerExtensions.h"

using Shared::Services::ICharacterService;

class CharacterClothSelectDebugStarter : public CharacterDebugStarterBase<CharacterClothSelectPresenter> {};

REGISTER_COMPONENT(CharacterClothSelectPresenter, StandardSceneBase);
REGISTER_COMPONENT(CharacterClothSelectDebugStarter);

namespace {

// What differs between landscape and portrait.
struct Pose {
    ScreenOrientation Screen;
    Live2DUIPosition Character;
    bool HasHeaders;
};

constexpr std::size_t Landscape = 0;
constexpr std::size_t Portrait = 1;
constexpr std::array<Pose, 2> Poses{{
    {ScreenOrientation::Landscape, Live2DUIPosition::Center, true},
    {ScreenOrientation::Portrait, Live2DUIPosition::MiddleLeft, false},
}};

// Turns the screen. Completes when it has the requested orientation, which may be at once.
Task<> TurnScreenAsync(ScreenOrientation orientation)
{
    Screen::RequestOrientation(orientation);
    while (ScreenUtility::GetOrientation() != orientation)
        co_await NextFrame();
}

Task<> WearAsync(int characterId, int cardId)
{
    co_await ApiClient::Create<ICharacterService>().ChangeClothesAsync(characterId, cardId);
    if (cardId == 0)
        Player::Data->CharacterClothes.erase(characterId);
    else
        Player::Data->CharacterClothes.insert_or_assign(characterId, cardId);
}

} // namespace

Task<> CharacterClothSelectPresenter::InitializeInternalAsync()
{
    const CharacterMaster* character = _context->Character();
    _titleHeaderModule->UpdateData(CommonTextType::Character, CommonTextType::ClothChange);
    _characterAbstractView->SetData(character);
    _backgroundView->SetData(character);
    UpdateScreenView();
    _menuButtonModule->Disable();
    _statusHeaderModule->DisableButtons();

    OnPress(this, _portraitBackButton, [this] { return RotateAsync(); });
    _backButtonModule->OnClickInScene().Add(this, [this] { LeaveAsync().Forget(); });
    const auto mayLeave = [this](Reset reset) { return [this, reset] { return ConfirmLoadSceneAsync(reset); }; };
    for (const Ref<Button>& button : _characterSelectButton)
        OnPress(this, button, [this, mayLeave] {
            return OpenPopupAsync<CharacterUnitsPopup>(_context, CharacterUnitsPopup::Confirmer(mayLeave(Reset::Keep)));
        });
    for (const Ref<Button>& button : _showUIButtons)
        OnPress(this, button, [this] { return SwitchUIAsync(true); });

    _wardrobe.emplace(character);
    _listContext = std::make_shared<CharacterClothSelectListContext>(mayLeave(Reset::BackToLandscape));
    for (const Ref<ClothSelectView>& view : _clothSelectViews)
        InitializeView(view);
    UpdateView();
    return {};
}

void CharacterClothSelectPresenter::InitializeView(Ref<ClothSelectView> view)
{
    OnPress(this, view->RotateScreenButton(), [this] { return RotateAsync(); });
    OnPress(this, view->HideUIButton(), [this] { return SwitchUIAsync(false); });
    OnPress(this, view->ClothConfirmButton(), [this] { return ConfirmClothAsync(); });
    OnPress(this, view->DefaultClothButton(), [this, view] { return TryOnAsync(view, 0); });
    view->ListManager()->Initialize(_listContext);
    SoundExtensions::AddSE(view->ListManager()->OnSelected())
        .Subscribe(this,
                   [this, view](const CharacterClothSelectData& data) { TryOnAsync(view, data.Card->Id).Forget(); });

    view->ShowUnownedToggle()->SetSilently(_listContext->SaveData.GetDisplayedSetting());
    SoundExtensions::AddSE(view->ShowUnownedToggle()->OnChanged).Add(this, [this](bool isOn) {
        _listContext->SaveData.SaveDisplayedSetting(isOn);
        for (const Ref<ClothSelectView>& each : _clothSelectViews)
            each->ShowUnownedToggle()->SetSilently(isOn);
        UpdateView();
    });
}

Task<> CharacterClothSelectPresenter::OpenAsync()
{
    const Task<> figure = ShowCharacterAsync();
    co_await StandardSceneBase::OpenAsync();
    co_await figure;
    co_await _characterModule->HideMessageWindowAsync();
}

// Turns the screen back to landscape and switches the shared headers on again. Does neither if the next screen is the
// fitting room of another character: two instances of this class exist then.
Task<> CharacterClothSelectPresenter::CloseAsync()
{
    // The player may have hidden the headers with the rest of the interface before a link opened the next screen. So
    // they are made visible again.
    CanvasHider::Toggle(HeaderGroups(), true);
    if (FindEverywhere<CharacterClothSelectPresenter>().size() == 1) {
        SwitchCommonUI(true);
        co_await TurnScreenAsync(Poses[Landscape].Screen);
    }
    co_await StandardSceneBase::CloseAsync();
}

void CharacterClothSelectPresenter::Update()
{
    if (!_characterModule)
        return;
    _characterModule->SwipeMove();
    _characterModule->PinchScaleCharacter();
}

void CharacterClothSelectPresenter::UpdateView()
{
    for (const Ref<ClothSelectView>& view : _clothSelectViews)
        view->Show(*_wardrobe);
    _clothSelectViews[_pose]->ShowEntries(_wardrobe->Entries(_listContext->SaveData.GetDisplayedSetting()));
}

void CharacterClothSelectPresenter::UpdateScreenView()
{
    _pose = ScreenUtility::GetOrientation() == Poses[Portrait].Screen ? Portrait : Landscape;
    CanvasScalerExtensions::SwapScreenResolution(_canvasScaler);
    _landScapeView->SetActive(_pose == Landscape);
    _portraitView->SetActive(_pose == Portrait);
    // As long as the back button of the portrait view is shown, the back key presses it, which turns the screen to
    // landscape.
    const Ref<Button> back = _portraitBackButton;
    AndroidBackKey::RegisterCallback(
        [back] {
            back->Click();
            return true;
        },
        [back] { return !back || !back->GetNode()->IsActiveInTree(); });
    SwitchCommonUI(Poses[_pose].HasHeaders);
    _backgroundModule->Rescale();
}

void CharacterClothSelectPresenter::SwitchCommonUI(bool isShow)
{
    _backButtonModule->GetNode()->SetActive(isShow);
    _titleHeaderModule->GetNode()->SetActive(isShow);
    _statusHeaderModule->GetNode()->SetActive(isShow);
    _menuButtonModule->SetActive(isShow);
}

std::vector<Ref<CanvasGroup>> CharacterClothSelectPresenter::HeaderGroups() const
{
    std::vector<Ref<CanvasGroup>> groups;
    for (const Ref<Node>& header : {_statusHeaderModule->GetNode(), _menuButtonModule->GetNode(),
                                    _titleHeaderModule->GetNode(), _backButtonModule->GetNode()})
        groups.push_back(header->GetOrAdd<CanvasGroup>());
    return groups;
}

Task<> CharacterClothSelectPresenter::ShowCharacterAsync()
{
    co_await _characterModule->ShowAsync({_context->Character(), _wardrobe->ShownClothId()},
                                         Live2DUIChatCategory::MenuCommon, Poses[_pose].Character);
    _characterModule->RescaleCharacterSize();
}

Task<> CharacterClothSelectPresenter::TryOnAsync(Ref<ClothSelectView> view, int cardId)
{
    if (!_wardrobe->TryOn(cardId))
        co_return;
    UpdateView();
    co_await view->ChangeBehindCurtainAsync([this] { return ShowCharacterAsync(); });
}

Task<> CharacterClothSelectPresenter::ConfirmClothAsync()
{
    co_await WearAsync(_context->Character()->Id, _wardrobe->TriedClothId());
    _wardrobe->Confirm();
    UpdateView();
}

Task<> CharacterClothSelectPresenter::RotateAsync()
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await _characterModule->HideAsync();
    co_await TurnScreenAsync(Poses[_pose == Landscape ? Portrait : Landscape].Screen);
    UpdateScreenView();
    UpdateView();
    co_await ShowCharacterAsync();
}

Task<> CharacterClothSelectPresenter::SwitchUIAsync(bool isShow)
{
    constexpr float FadeSeconds = 0.5f;
    constexpr float SecondsOfHint = 2;
    const Ref<CanvasGroup> showButton = _showUIButtons[_pose]->GetNode()->GetOrAdd<CanvasGroup>();
    const auto fadeTo = [this, showButton](float alpha) {
        return Animate(this, Animated::Alpha(showButton), alpha, FadeSeconds);
    };
    {
        const auto block = InputBlockController::BlockWithUsing();
        _characterModule->MoveAsync(isShow ? Poses[_pose].Character : Live2DUIPosition::Center).Forget();
        CanvasHider::Toggle({_safeAreaCanvasGroup, _noSafeArea}, isShow);
        CanvasHider::Toggle(HeaderGroups(), isShow);
        co_await fadeTo(isShow ? 0 : 1);
        showButton->SetCatchesTouches(!isShow);
    }
    if (isShow)
        co_return;

    AndroidBackKey::RegisterCallback(
        [screen = Ref<CharacterClothSelectPresenter>(this)] {
            screen->SwitchUIAsync(true).Forget();
            return true;
        },
        [showButton] { return !showButton || !showButton->CatchesTouches(); });
    co_await Delay(SecondsOfHint);
    if (showButton->CatchesTouches())
        co_await fadeTo(0);
}

Task<bool> CharacterClothSelectPresenter::ConfirmLoadSceneAsync(Reset reset)
{
    if (_wardrobe->CanConfirm() && !co_await ConfirmLossAsync("確認", CommonTextType::ClothChangeCautionPopup))
        co_return false;
    if (reset == Reset::BackToLandscape) {
        _characterModule->ResetCamera();
        co_await TurnScreenAsync(Poses[Landscape].Screen);
        // Opening the next screen may still fail. Then this screen stays open, so it is adapted to the new orientation.
        UpdateScreenView();
        UpdateView();
    }
    co_return true;
}

Task<> CharacterClothSelectPresenter::LeaveAsync()
{
    const bool isPending = _wardrobe->WornClothId() != _wardrobe->TriedClothId();
    SoundPlayer::SE().Play(isPending ? OutgameSE::OK : OutgameSE::PrevButton);
    if (co_await ConfirmLoadSceneAsync(Reset::BackToLandscape))
        BackButtonModule::CheckAndBack();
}
