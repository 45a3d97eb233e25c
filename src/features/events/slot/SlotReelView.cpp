#include "features/events/slot/SlotReelView.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Random.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"
#include "master/events/SlotMasters.h"
#include "ui/animation/AnimationSequencer.h"

REGISTER_COMPONENT(SlotReelView);

Task<> SlotReelView::InitializeAsync()
{
    std::vector<Task<Data>> loads;
    for (const SlotRewardMaster* row : SlotRewardMaster::GetList())
        if (row->EffectId != SlotEffectMaster::Miss)
            loads.push_back(SlotRewardData::LoadAsync(row));
    for (const Data& prize : co_await WhenAll(std::move(loads))) {
        _prizes.insert_or_assign(prize->Master->Id, prize);
        if (std::ranges::count(_textures, prize->IconTexture) == 0)
            _textures.push_back(prize->IconTexture);
    }
    for (const Ref<TextureImage>& image : _images)
        image->SetTexture(RandomFace());
}

void SlotReelView::Update()
{
    for (int reel = _spinningFrom; reel < _images.Count(); ++reel)
        _images[reel]->SetTexture(RandomFace());
}

Task<> SlotReelView::PlayAsync(const SlotRewardMaster* reward, const SlotEffectMaster* effect)
{
    constexpr float SpinSeconds = 1;
    constexpr int CardPhase = std::to_underlying(SlotEffectPhase::Card);
    for (const auto& phase : _phaseEffects1)
        phase->SetActive(false);
    const Data data = ArrangeResult(reward, effect);

    _spinningFrom = 0;
    for (const Ref<AnimationSequencer>& reel : _reelAnimations)
        reel->Play(0);
    co_await Delay(SpinSeconds);
    co_await StopReelAsync(true);
    co_await PlayPhasesAsync(_phaseEffects1, 1, effect, data);
    co_await StopReelAsync(true);
    co_await PlayPhasesAsync(_phaseEffects2, 1 << _phaseEffects1.size(), effect, data);
    for (const auto& phase : _phaseEffects2)
        phase->SetActive(false);

    if (effect->EffectId == SlotEffectMaster::Jackpot)
        _goodAnimation->Play();
    // If the effect has a card phase, that phase has already shown the result. Without a card phase, or if
    // IsShortEffects has skipped all phases, the result is shown here.
    const bool needsResult = IsShortEffects || (std::to_underlying(effect->Phase) & CardPhase) == 0;
    co_await StopReelAsync(needsResult);
    if (needsResult)
        co_await PlayResultAsync(effect->EffectId, data);
}

SlotReelView::Data SlotReelView::ArrangeResult(const SlotRewardMaster* reward, const SlotEffectMaster* effect)
{
    const Data* won = _prizes.Find(reward->Id);
    if (won) {
        _resultCharaImage->SetTexture((*won)->CardTransparentTexture);
        _resultCharaImage->SetActive((*won)->CardTransparentTexture != nullptr);
        _targetTextures.fill((*won)->IconTexture);
        return *won;
    }

    // The play is a miss. If an animation leads up to the result, the first two reels stop at the same member, as if
    // the player were about to win this member's prize.
    Data shown = std::make_shared<SlotRewardData>(SlotRewardData{.Master = reward});
    _targetTextures = {RandomFace(), RandomFace(), RandomFace()};
    std::vector<Data> members;
    for (const auto& [id, prize] : _prizes)
        if (prize->Card)
            members.push_back(prize);
    if (effect->Phase != SlotEffectPhase::None && !members.empty()) {
        shown = members[Random::Shared().Int(0, static_cast<int>(members.size()))];
        _targetTextures[0] = _targetTextures[1] = shown->IconTexture;
    }
    // Three equal pictures would mean a win, so the last one is replaced.
    if (_targetTextures[0] == _targetTextures[1]) {
        const auto other =
            std::ranges::find_if(_textures, [this](const auto& texture) { return texture != _targetTextures[0]; });
        if (_targetTextures[2] == _targetTextures[0] && other != _textures.end())
            _targetTextures[2] = *other;
    }
    return shown;
}

std::shared_ptr<Texture> SlotReelView::RandomFace() const
{
    return _textures.empty() ? nullptr : _textures[Random::Shared().Int(0, static_cast<int>(_textures.size()))];
}

Task<> SlotReelView::StopReelAsync(bool withSound)
{
    constexpr float StopSeconds = 0.5f;
    const int reel = _spinningFrom++;
    _images[reel]->SetTexture(_targetTextures[reel]);
    _reelAnimations[reel]->Play(1);
    if (withSound)
        SoundPlayer::SE().Play(OutgameSE::CountdownAlart);
    return Delay(StopSeconds);
}

Task<> SlotReelView::PlayPhasesAsync(std::vector<Ref<SlotEffectPhaseBase>> phases, int firstPhase,
                                     const SlotEffectMaster* effect, Data data)
{
    int bit = firstPhase;
    for (const Ref<SlotEffectPhaseBase>& phase : phases) {
        if (!IsShortEffects && std::to_underlying(effect->Phase) & bit) {
            phase->SetActive(true);
            co_await phase->PlayAsync(data);
        }
        bit *= 2;
    }
}

Task<> SlotReelView::PlayResultAsync(int effectId, Data data)
{
    const int sound = std::to_underlying(OutgameSE::SlotBigWin) - SlotEffectMaster::Jackpot + effectId;
    SoundPlayer::SE().Play(OutgameSE{sound});
    data->Say(CharacterVoiceType::SlotResult, effectId);
    const Ref<ClipPlayer> animation = _resultAnimations[effectId - SlotEffectMaster::Jackpot];
    animation->SetActive(true);
    co_await animation->PlayToEnd();
    animation->SetActive(false);
}
