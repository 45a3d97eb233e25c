#include "features/events/slot/SlotEffectPhases.h"

#include "assets/sound/SoundPlayer.h"
#include "assets/sound/players/RodArudizu.h"
#include "core/Random.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/scene/Operation.h"
#include "features/gacha/draw/reveal/GachaAnimationFlavorText.h"
#include "features/gacha/draw/stage/GachaAnimationPostEffectApplyer.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/events/SlotMasters.h"
#include "master/profile/ProfileMasters.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

using Shared::Objects::Card;
using Data = std::shared_ptr<SlotRewardData>;

namespace {

int UnitIndexOf(const Card& card)
{
    return card.Master()->Character()->Unit()->ImageIndex();
}

// Whether the card's character stands beside the machine. The characters who are pictured on prizes stand there.
bool StandsBesideMachine(const Card& card)
{
    return std::ranges::any_of(SlotRewardMaster::MemberCardIds(), [&](int id) {
        return CardMaster::Get(id)->CharacterPrimaryKey == card.Master()->CharacterPrimaryKey;
    });
}

// One of the main members of the player's deck runs across the machine, as a small figure. Members who stand beside the
// machine are not chosen, because they would be seen twice.
class SlotEffectPhaseSD : public SlotEffectPhaseBase {
    Task<> PlayAsync(Data) override
    {
        std::vector<std::shared_ptr<Card>> runners = Player::Data->MainDeckMainCards();
        std::erase_if(runners, [](const auto& card) { return StandsBesideMachine(*card); });
        if (!runners.empty()) {
            const Card& runner = *runners[Random::Shared().Int(0, static_cast<int>(runners.size()))];
            ShowTexture(runner.LoadSDImageAsync(Card::SDPose::Good, true), _figure, LoadingLook::Transparent);
        }
        return _animation->PlayToEnd();
    }

    Wired<TextureImage> _figure{this, "_figure"};
};

class SlotEffectPhaseReach : public SlotEffectPhaseBase {
    Task<> PlayAsync(Data data) override
    {
        constexpr int OnTheMachine = 1;
        data->Say(CharacterVoiceType::Reach, OnTheMachine);
        SoundPlayer::SE().Play(OutgameSE::SlotReach);
        return _animation->PlayToEnd();
    }
};

class SlotEffectPhaseStamp : public SlotEffectPhaseBase {
    Task<> PlayAsync(Data data) override
    {
        if (!data->Stamp)
            return {};
        _image->SetTexture(data->StampTexture);
        if (data->Stamp->HasVoice)
            SoundPlayer::PlayStamp(data->Stamp);
        SoundPlayer::SE().Play(OutgameSE::SlotStamp);
        return _animation->PlayToEnd();
    }

    Wired<TextureImage> _image{this, "_image"};
};

class SlotEffectPhaseUnitLogo : public SlotEffectPhaseBase {
    Task<> PlayAsync(Data data) override
    {
        if (!data->Card)
            return {};
        const int unit = UnitIndexOf(*data->Card);
        SoundPlayer::SE().Play(OutgameSE{std::to_underlying(OutgameSE::GachaLogoCommon) + unit});
        for (int index = 0; index < _signs.Count(); ++index)
            _signs[index]->SetActive(index == unit);
        return _animation->PlayToEnd();
    }

    Wired<Node[]> _signs{this, "_signs"}; // indexed by UnitMaster::ImageIndex()
};

// Shows and plays the card's gacha message: what its character says when a player gets the card from a gacha.
class SlotEffectPhaseFlavorText : public SlotEffectPhaseBase {
    Task<> PlayAsync(Data data) override
    {
        if (!data->Card)
            co_return;
        _flavor->SetFlavorText(data->Card->Master()->GachaMessage);
        _flavor->PlayAsync({}).Forget();
        SoundPlayer::SE().Play(OutgameSE::GachaMessageFadein);
        const Task<> appearing = _animation->PlayToEnd();
        if (data->FlavorTextAcb) {
            _voicePlayer.SetCue(data->FlavorTextAcb, 0);
            co_await Orvel::Sound::RodArudizu::WaitFinishedAsync(_voicePlayer.Start());
        }
        co_await appearing;
    }

    Wired<GachaAnimationFlavorText> _flavor{this, "_flavor"};
    AudioPlayer _voicePlayer;
};

// Imitates a power failure: the picture is distorted, and the music is muted until the power is back. The clip of this
// animation calls the two operations below.
class SlotEffectPhaseShutdown : public SlotEffectPhaseBase {
    Task<> PlayAsync(Data) override
    {
        constexpr float VolumeAfterwards = 0.7f;
        const auto tearing = _effectApplyer->Apply(_distortionEffect);
        const OnExit powerIsBack([] { SoundPlayer::BGM().SetVolume(VolumeAfterwards); });
        co_await _animation->PlayToEnd();
    }

    void DisableDistortion()
    {
        _effectApplyer->SetEnabled(false);
        SoundPlayer::BGM().SetVolume(0);
    }

    Wired<GachaAnimationPostEffectApplyer> _effectApplyer{this, "_effectApplyer"};
    Wired<BlockDistortionPostEffect> _distortionEffect{this, "_distortionEffect"};
    Operation _playSE{this, "PlaySE", [] { SoundPlayer::SE().Play(OutgameSE::SlotShutdown); }};
    Operation _disableDistortion{this, "DisableDistortion", [this] { DisableDistortion(); }};
};

class SlotEffectPhaseCard : public SlotEffectPhaseBase {
    Task<> PlayAsync(Data data) override
    {
        if (!data->Card)
            co_return;
        for (const Ref<TextureImage>& image : _reelImages)
            image->SetTexture(data->IconTexture);
        _cardImage->SetTexture(data->CardTexture);
        data->Card->AdjustCardIllustFullScreenPosition(*_cardImage->GetRect());
        SoundPlayer::SE().Play(OutgameSE::SlotBigWin);
        data->Say(CharacterVoiceType::SlotResult, data->Master->EffectId);
        co_await _animation->PlayToEnd();
    }

    Wired<TextureImage[]> _reelImages{this, "_reelImages"};
    Wired<TextureImage> _cardImage{this, "_cardImage"};
};

} // namespace

REGISTER_COMPONENT(SlotEffectPhaseBase);
REGISTER_COMPONENT(SlotEffectPhaseSD, SlotEffectPhaseBase);
REGISTER_COMPONENT(SlotEffectPhaseReach, SlotEffectPhaseBase);
REGISTER_COMPONENT(SlotEffectPhaseStamp, SlotEffectPhaseBase);
REGISTER_COMPONENT(SlotEffectPhaseUnitLogo, SlotEffectPhaseBase);
REGISTER_COMPONENT(SlotEffectPhaseFlavorText, SlotEffectPhaseBase);
REGISTER_COMPONENT(SlotEffectPhaseShutdown, SlotEffectPhaseBase);
REGISTER_COMPONENT(SlotEffectPhaseCard, SlotEffectPhaseBase);
