#include "features/navigator/CharacterModule.h"

#include "assets/sound/players/RodArudizu.h"
#include "core/Strings.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/text/Label.h"
#include "features/characters/Members.h"
#include "features/navigator/Live2DCharacter.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVUserConfigSaveData.h"
#include "framework/scene/SceneManager.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/helpers/Collections.h"
#include "ui/buttons/HoldButton.h"

using Orvel::ADV::ADVPlayParams;

REGISTER_COMPONENT(CharacterModule, FadeModuleBase);

namespace {

constexpr float ReadingSeconds = 3;

float GetPositionValue(Live2DUIPosition position)
{
    constexpr float PanelX[] = {0, -525, 525, -262.5f, 262.5f};
    return At(PanelX, std::to_underlying(position));
}

CharacterModule::LoadingCharacter ToLoadingCharacter(const FavoriteCardSaveData::Candidate& candidate)
{
    const CardMaster* card = candidate.Card->Master();
    return {card->Character(), card->GetClothCardId(candidate.UseUserCloth)};
}

std::vector<CharacterModule::LoadingCharacter> FavoriteCharacters()
{
    std::vector<CharacterModule::LoadingCharacter> characters;
    for (const auto& candidate : FavoriteCardSaveData::Load().GetCandidateCards())
        characters.push_back(ToLoadingCharacter(candidate));
    return characters;
}

CharacterModule::LoadingCharacter ChooseClothesOf(int characterId)
{
    auto favorites = FavoriteCharacters();
    std::erase_if(favorites, [=](const auto& one) { return characterId != 0 && one.Character->Id != characterId; });
    if (!favorites.empty())
        return Orvel::Extensions::RandomOrDefault(favorites);

    const CardMaster* card = Members::CardOf(characterId);
    return {card->Character(), card->GetClothCardId(true)};
}

// Returns how long each letter of a line takes to appear. This depends on the text speed that the player has set for
// stories.
float SecondsToTypeACharacter()
{
    ADVPlayParams& params = ADVPlayParams::Instance();
    params.UserConfig = ADVUserConfigSaveData::Load().UserConfig;
    params.Config = Layouts::LoadData<Orvel::ADV::ADVConfig>("ADVConfig");
    return params.TextSpeed() * params.ViewSpeed();
}

} // namespace

bool CharacterModule::LoadingCharacter::operator==(const LoadingCharacter& other) const
{
    return Character->Id == other.Character->Id && ClothId == other.ClothId;
}

Task<> CharacterModule::ShowAsync(LoadingCharacter loadingCharacter, ChatCategory chatCategory,
                                  Live2DUIPosition position)
{
    const CancelToken token = _showCanceller.Token();
    if (_loadedCharacter != loadingCharacter)
        co_await HideAsync(token);
    if (token.IsCancelled())
        co_return;
    co_await MoveAsync(position, token);
    if (token.IsCancelled() || _loadedCharacter)
        co_return;

    co_await CreateAsync(loadingCharacter, token);
    if (token.IsCancelled() || !_character->IsLoaded())
        co_return;
    _loadedCharacter = loadingCharacter;
    TakeCameraAndButton();
    if (chatCategory)
        TalkAsync(*chatCategory, false).Forget();
}

Task<> CharacterModule::ShowAsync(int characterId, ChatCategory chatCategory, Live2DUIPosition position)
{
    co_await ShowAsync(ChooseClothesOf(characterId), chatCategory, position);
}

Task<> CharacterModule::ShowAsync(FavoriteCardSaveData::Candidate data, ChatCategory chatCategory,
                                  Live2DUIPosition position)
{
    return ShowAsync(ToLoadingCharacter(data), chatCategory, position);
}

Task<> CharacterModule::ShowRandomAsync(Live2DUIPosition position, bool reloadSpecialCharacter)
{
    const int present = _loadedCharacter ? _loadedCharacter->Character->Id : 0;
    const bool isSpecial = present == CharacterMaster::CafeMaster()->Id || present == CharacterMaster::CafeStaff()->Id;
    if (present && !(isSpecial && reloadSpecialCharacter))
        return MoveAsync(position);
    return ShowAsync(0, Live2DUIChatCategory::MenuCommon, position);
}

Task<Task<>> CharacterModule::ShowLoginBonusAsync()
{
    co_await HideAsync();
    auto pool = FavoriteCharacters();
    pool.push_back({CharacterMaster::CafeStaff()});
    pool.push_back({CharacterMaster::CafeMaster()});
    co_await CreateAsync(Orvel::Extensions::RandomOrDefault(pool), {});
    co_return TalkAsync(Live2DUIChatCategory::LoginBonus, false);
}

Task<> CharacterModule::HideAsync(std::optional<CancelToken> token)
{
    if (!token)
        _showCanceller.Cancel();
    _talkCanceller.Cancel();
    // ShowAsync() may be called for the same character while the model is still fading out. It must then create a new
    // model instead of moving the old one, so _loadedCharacter is cleared before the fade.
    _loadedCharacter.reset();
    return WhenAll(_character->RemoveAsync(StepSeconds, token.value_or(CancelToken())), HideMessageWindowAsync());
}

Task<> CharacterModule::MoveAsync(Live2DUIPosition position, CancelToken token)
{
    // When the character stands on the left, the screen has lists beside the character. The window with the character's
    // line is then placed further down, below these lists.
    Window()->GetRect()->SetY(position == Live2DUIPosition::Left ? 24 : 176);
    const float seconds = _character->IsLoaded() ? StepSeconds : 0;
    co_await CatchCancel<void>(
        Animate(this, Animated::LocalX(_characterPanel), GetPositionValue(position), seconds, {.token = token}));
}

Task<> CharacterModule::CreateAsync(LoadingCharacter loadingCharacter, CancelToken token)
{
    const CharacterMaster* character = loadingCharacter.Character;
    _characterName->SetText(character->FirstName);
    _characterNameSpelling->SetText(ToUpper(character->FirstNameEnglish));
    _namePlate->SetColor(ParseColor(character->ColorCode).value_or(_namePlate->GetColor()));

    co_await _character->ShowAsync(character, loadingCharacter.ClothId, StepSeconds, token);
    if (token.IsCancelled())
        co_return;
    _messageTween.Stop();
    _windowTween.Stop();
    _message->SetText("");
    Window()->GetRect()->SetScale(0);
}

void CharacterModule::TakeCameraAndButton()
{
    _live2DCamera = _character->Controller()->CrossFader()->Live2DCharaCamera();
    _cameraInitPosY = _live2DCamera->GetTransform()->LocalPosition().y;
    _defaultOrthographicSize = _live2DCamera->ViewSize();

    _holdButton = _character->Controller()->GetComponentInDisplay<HoldButton>();
    _holdButton->SetActive(true);
    _holdButton->OnClick.Add(this, [this] { TalkAsync(Live2DUIChatCategory::MenuCommon, false).Forget(); });
    _holdButton->OnHold().Subscribe(this, [character = _loadedCharacter->Character] { Visit(character); });
}

Task<> CharacterModule::TalkAsync(Live2DUIChatCategory chatCategory, bool forcePlayNext)
{
    if (IsMessagePlaying() && !forcePlayNext) {
        _messageTween.SkipToEnd();
        co_return;
    }
    const CancelToken token = _talkCanceller.Token();
    const auto [line, voice] = _character->Talk(chatCategory);
    // On the screen where the player chooses clothes, no line is shown, because its window would cover the clothes.
    if (!line || SceneManager::CurrentSceneName() == "CharacterClothSelect") {
        CloseWindowLaterAsync(token).Forget();
        co_return;
    }

    _windowTween.Stop();
    if (Window()->GetRect()->Scale().x != 1)
        _windowTween = Animate(this, Animated::Scale(Window()), 1, StepSeconds, {.ease = Ease::OutBack});

    _message->SetText(line->Message);
    _message->SetVisibleCharacters(0);
    const int length = _message->Length();
    _messageTween = Animate(this, Animated::VisibleCharacters(_message), length, SecondsToTypeACharacter() * length,
                            {.ease = Ease::Linear, .token = token, .onCancel = OnCancel::Complete});
    co_await CatchCancel<void>(_messageTween);
    co_await CatchCancel(Orvel::Sound::RodArudizu::WaitFinishedAsync(voice, token));
    CloseWindowLaterAsync(token).Forget();
}

Task<> CharacterModule::CloseWindowLaterAsync(CancelToken token)
{
    co_await Delay(ReadingSeconds, token);
    co_await HideMessageWindowAsync(token);
}

Task<> CharacterModule::HideMessageWindowAsync(CancelToken token)
{
    _windowTween.Stop();
    if (Window()->GetRect()->Scale().x == 0)
        co_return;
    _windowTween = Animate(this, Animated::Scale(Window()), 0, StepSeconds, {.token = token});
    co_await CatchCancel<void>(_windowTween);
}

Ref<Node> CharacterModule::Window() const
{
    return _message->GetNode()->Parent();
}

Ref<Live2DCharacter> CharacterModule::GetLive2DCharacter() const
{
    return _character;
}
