#include "live/display/LiveFinishAnimation.h"

#include "assets/sound/SoundPlayer.h"
#include "assets/sound/players/RodArudizu.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/motion/Tween.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "live/cutins/CutinManagerSwitcher.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"

REGISTER_COMPONENT(LiveFinishAnimation);

namespace {

constexpr std::array BannerNames{"Clear", "ClearRaid", "MissionSuccess", "Dead", "DeadRaid", "MissionFailed"};

void PlaySoundAfter(OutgameSE first, int offset)
{
    SoundPlayer::SE().Play(OutgameSE(std::to_underlying(first) + offset));
}

} // namespace

Task<> LiveFinishAnimation::PlayAsync(std::shared_ptr<LiveStartInfo> startInfo, std::shared_ptr<const LiveModel> model,
                                      Type type)
{
    const bool isSuccess = type <= Type::MissionSuccess;
    const float lineUpSeconds = float(_waitMilliseconds->at(0)) * 0.001f;
    const Ref<ClubBackgroundModule> stage = co_await ClubBackgroundModule::GetInstanceAsync();
    stage->ApplyFormation(startInfo->Club().FormationId, lineUpSeconds);
    stage->ToggleEffectAll([](const ClubItemObject& object) { return *object.IsAlwaysAnimate; });

    PlaySoundAfter(OutgameSE::Clear, std::to_underlying(type));
    if (isSuccess)
        PlaySoundAfter(OutgameSE::Crowd2, _seOffsets->at(std::to_underlying(model->ScoreRank())));
    const Playback voice = _cutinManager->Current()->PlayFullComboVoice(model->ClearRank());

    for (const Ref<Node>& object : _hideObjects) {
        if (object)
            object->SetActive(false);
    }
    const Vector3 camera = _camera->LocalPosition();
    Animate(this, Animated::LocalPosition(_camera), {0, camera.y + 1.5f, camera.z * 0.7f}, 1);
    for (const Ref<ClubCharacter>& dancer : stage->Characters())
        dancer->PlayFinish(isSuccess ? ClubCharacter::SDPose::Good : ClubCharacter::SDPose::Bad);

    co_await Delay(lineUpSeconds);
    Instantiate(Layouts::Load(fmt::format("FinishAnimation/{}", BannerNames.at(std::to_underlying(type)))), _container);
    co_await Delay(float(_waitMilliseconds->at(1)) * 0.001f);
    co_await Orvel::Sound::RodArudizu::WaitFinishedAsync(voice);

    if (type != Type::MissionFailed) {
        const std::string_view music =
            type == Type::ClearRaid ? "bgm_LiveResult_Raid" : SoundPlayer::DefaultBGMFileName;
        SoundPlayer::BGM().Play(fmt::format("{}{}", SoundPlayer::BGMPrefix, music), 0);
    }
}
