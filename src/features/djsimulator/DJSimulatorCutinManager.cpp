#include "features/djsimulator/DJSimulatorCutinManager.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Random.h"
#include "engine/tasks/Waits.h"
#include "features/djsimulator/DJSimulatorSaveData.h"
#include "features/navigator/Live2DCharacter.h"
#include "framework/ui/OnPress.h"
#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(DJSimulatorCutinManager, LiveNormalCutinManagerBase);

namespace {

constexpr float FadeSeconds = 0.2f;
constexpr float SpeakDelaySeconds = 0.5f;
constexpr float LeaveDelaySeconds = 1;

} // namespace

Task<> DJSimulatorCutinManager::InitializeAsync(Cards cards)
{
    co_await WhenAll(LiveNormalCutinManagerBase::InitializeAsync(cards), CreateCharactersAsync(cards));

    std::vector<int> candidates{NoCard};
    for (const auto& card : cards)
        candidates.push_back(card->Master()->Id);
    OnPress(
        this, _playButton,
        [this, candidates] { Call(candidates[Random::Shared().Int(0, static_cast<int>(candidates.size()))]); },
        OutgameSE::CutinIn);
}

Task<> DJSimulatorCutinManager::CreateCharactersAsync(Cards cards)
{
    std::vector<Task<Ref<Live2DCharacterController>>> loads;
    for (int place = 0; const auto& card : cards) {
        const CharacterMaster* character = card->Master()->Character();
        loads.push_back(_characterManager->CreateCharacterAsync(
            std::to_string(place++), Live2DCharacter::ModelName(*character, card->Master()->GetClothCardId()),
            fmt::format("voice/ondemand/live/live_general_{:03}", character->Id)));
    }
    _characters = co_await WhenAll(std::move(loads));
}

void DJSimulatorCutinManager::Call(int cardId)
{
    ++_run;
    for (const Ref<Node>& frame : _animations)
        frame->SetActive(false);
    for (const auto& character : _characters)
        if (character)
            character->HideAsync(0).Forget();

    _view->GetNode()->SetParent(DJSimulatorSaveData::Current().IsShowCutinTopMost ? _frontContainer : _backContainer);
    _view->SetActive(true);
    _view->Play("Show");
    Play(cardId);
}

Task<> DJSimulatorCutinManager::SpeakAsync(int frame, int run)
{
    _animations[frame]->SetActive(true);
    co_await Delay(SpeakDelaySeconds);
    if (run != _run)
        co_return;

    const std::string motion = PlayVoice(frame);
    for (int place = 0; place < std::ssize(_characters); ++place) {
        const Ref<Live2DCharacterController> character = _characters[place];
        if (!character)
            continue;
        if (place != PositionIn(frame)) {
            character->SetRmsGetter([] { return 0.0f; });
            continue;
        }
        character->CrossFader()->CharaDisplay()->GetNode()->SetParent(_charaContainers[frame]);
        character->SetAutoLipSync(false);
        character->SetRmsGetter([this] { return VoiceLoudness(); });
        character->ShowAsync(FadeSeconds).Forget();
        character->PlayAnimation(motion, /*returnToDefault*/ true);
    }
}

Task<> DJSimulatorCutinManager::LeaveAsync(int run)
{
    co_await Delay(LeaveDelaySeconds);
    if (run != _run)
        co_return;
    SoundPlayer::SE().Play(OutgameSE::CutinOut);
    for (const auto& character : _characters)
        if (character)
            character->HideAsync(FadeSeconds).Forget();
    co_await _view->PlayToEnd("Hide");
    if (run == _run)
        _view->SetActive(false);
}
