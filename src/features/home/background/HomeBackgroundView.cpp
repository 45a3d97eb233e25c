#include "features/home/background/HomeBackgroundView.h"

#include "app/header/MenuButtonModule.h"
#include "app/header/StatusHeaderModule.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Random.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/motion/Tween.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/home/background/HomeBackgroundSaveData.h"
#include "features/map/MapModel.h"
#include "features/navigator/CharacterModule.h"
#include "framework/scene/SceneManager.h"
#include "framework/ui/OnPress.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/town/MapMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/screen/CanvasHider.h"

REGISTER_COMPONENT(HomeBackgroundView, TouchArea);

const EnumTable& DescribeEnum(HomeBackgroundView::Mode)
{
    using enum HomeBackgroundView::Mode;
    static const EnumTable table{
        {Card, "Card", "卡片"},
        {Live2D, "Live2D", "角色"},
        {Club, "Club", "俱樂部"},
    };
    return table;
}

namespace {

constexpr float FadeSeconds = 0.3f;

// Returns how far the finger has moved sideways, as a share of the screen's width. The result is positive for a move to
// the right, negative for a move to the left, and 0 for a tap.
float SwipeOf(const PointerEvent& event)
{
    constexpr float Shortest = 0.1f;
    const float distance = (event.position.x - event.pressPosition.x) / Screen::Size().x;
    return std::abs(distance) < Shortest ? 0 : distance;
}

} // namespace

Task<> HomeBackgroundView::InitializeAsync(Ref<CharacterModule> live2d)
{
    _live2d = live2d;
    _cards = FavoriteCardSaveData::Load().GetCandidateCards();
    _cardIndex = Random::Shared().Int(0, static_cast<int>(_cards.size()));
    OnPress(this, _toggleButton, [this] {
        auto saveData = HomeBackgroundSaveData::Load();
        saveData.Mode = static_cast<Mode>((std::to_underlying(saveData.Mode) + 1) % 3);
        saveData.Save();
        return ShowAsync(/*isFirst*/ false);
    });
    return ShowAsync(/*isFirst*/ true);
}

Task<> HomeBackgroundView::ShowAsync(bool isFirst)
{
    const Mode mode = HomeBackgroundSaveData::Load().Mode;
    _toggleButton->SetInteractable(false);
    const OnExit allowNext([this] { _toggleButton->SetInteractable(true); });
    _toggleButtonText->SetText(Format(CommonTextType::ShowX, EnumText(mode)));

    co_await _live2d->HideAsync();
    const auto shown = co_await Outcome(mode == Mode::Card     ? ShowCardAsync()
                                        : mode == Mode::Live2D ? ShowCharacterAsync(isFirst)
                                                               : ShowClubAsync());
    if (!shown)
        LOG_ERROR("The background of the home screen could not be loaded: {}", MessageOf(shown.Error()));
}

// Shows the selected card. The previous card stays visible behind it until the new card has been loaded and faded in.
Task<> HomeBackgroundView::ShowCardAsync()
{
    if (_cardImageFront->Alpha() > 0) {
        _cardImageBack->SetTexture(_cardImageFront->GetTexture());
        _cardImageBack->GetRect()->SetPosition(_cardImageFront->GetRect()->Position());
        _cardImageBack->SetAlpha(1);
        _cardImageFront->SetAlpha(0);
    }
    const Shared::Objects::Card& card = *_cards.at(_cardIndex).Card;
    _cardImageFront->SetTexture(co_await _illustration.LoadAsync(card));
    card.AdjustCardIllustFullScreenPosition(*_cardImageFront->GetRect());
    co_await FadeAsync(_cardImageFront, 1);
    _cardImageBack->SetAlpha(0);
    _clubCamera->SetActive(false);
}

Task<> HomeBackgroundView::ShowCharacterAsync(bool isFirst)
{
    const CharacterModule::ChatCategory greeting =
        isFirst ? CharacterModule::ChatCategory() : Live2DUIChatCategory::MenuCommon;
    return WhenAll(_live2d->ShowAsync(_cards.at(_cardIndex), greeting, Live2DUIPosition::MiddleLeft), ShowTownAsync());
}

Task<> HomeBackgroundView::ShowTownAsync()
{
    const MapMaster* map = MapMaster::GetOrDefault(MapModel::Instance()->CurrentMapId);
    if (!map) {
        MapModel::DeleteInstance();
        map = MapMaster::GetOrDefault(MapModel::Instance()->CurrentMapId);
    }
    if (map)
        _live2dBackground->SetTexture(co_await EpisodeMaster::GetChapterBackgroundImageAsync(map->ADVBackgroundId));
    co_await FadeAsync(_live2dBackground, 1);
    _cardImageFront->SetAlpha(0);
    _illustration.Rest();
    _clubCamera->SetActive(false);
}

Task<> HomeBackgroundView::ShowClubAsync()
{
    _club = co_await ClubBackgroundModule::GetInstanceAsync();
    co_await _club->SetAsync({}, {}, ClubCharacter::SDPose::Normal, /*isEnableEffect*/ true);
    _club->ToggleEffectAll([](const ClubItemObject& object) { return *object.IsAlwaysAnimate; });
    _clubCamera->SetActive(true);
    _cardImageFront->SetAlpha(0);
    co_await FadeAsync(_live2dBackground, 0);
}

// Fades the image to this alpha. Before home is open, the alpha changes at once, because the player could not see the
// fade.
Task<> HomeBackgroundView::FadeAsync(Ref<TextureImage> image, float alpha)
{
    if (!_isOpen || image->Alpha() == alpha) {
        image->SetAlpha(alpha);
        return {};
    }
    return Animate(this, Animated::Alpha(image), alpha, FadeSeconds, {.ease = Ease::Linear});
}

void HomeBackgroundView::OnFirstShow()
{
    _isOpen = true;
    if (HomeBackgroundSaveData::Load().Mode == Mode::Live2D)
        _live2d->TalkAsync(Live2DUIChatCategory::MenuCommon, false).Forget();
}

void HomeBackgroundView::OnPointerUp(const PointerEvent& event)
{
    const float distance = SwipeOf(event);
    if (!_toggleButton->IsInteractable() || distance == 0 || HomeBackgroundSaveData::Load().Mode == Mode::Club)
        return;
    const int count = static_cast<int>(_cards.size());
    _cardIndex = (_cardIndex + (distance > 0 ? 1 : count - 1)) % count;
    ShowAsync(/*isFirst*/ false).Forget();
}

// Hides the interface when the player taps the background. A thumb may rest on the background while another finger
// taps. Lifting this thumb is not a tap, and Pointer::Released() is false in that case.
void HomeBackgroundView::OnPointerClick(const PointerEvent& event)
{
    if (_toggleButton->IsInteractable() && SwipeOf(event) == 0 && Pointer::Released())
        HideInterfaceAsync().Forget();
}

Task<> HomeBackgroundView::HideInterfaceAsync()
{
    SetEnabled(false);
    const OnExit listenAgain([this] { SetEnabled(true); });
    SoundPlayer::SE().Play(OutgameSE::OK);
    std::vector<Ref<CanvasGroup>> groups{_uiCanvasGroup};
    for (const Ref<Component>& header : std::array<Ref<Component>, 2>{SceneManager::GetModule<StatusHeaderModule>(),
                                                                      SceneManager::GetModule<MenuButtonModule>()})
        groups.push_back(header->GetNode()->Get<CanvasGroup>());
    co_await CanvasHider::HideAsync(groups);
}
