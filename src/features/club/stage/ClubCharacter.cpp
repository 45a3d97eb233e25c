#include "features/club/stage/ClubCharacter.h"

#include "core/Numbers.h"
#include "core/Random.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/PictureSheet.h"
#include "engine/graphics/world/Sprite.h"
#include "shared/helpers/AsyncTaskHelper.h"

REGISTER_COMPONENT(ClubCharacter);

namespace {

// The largest height in pixels that a dancer has on a screen with a height of 1080 pixels.
constexpr int DancerPixels = 420;

using Sprites = std::vector<std::shared_ptr<Picture>>;

Task<Sprites> LoadSpritesAsync(int clothId, bool isDj)
{
    Sprites sprites = co_await Shared::Objects::Card::LoadSDSpriteAllAsync(clothId, isDj);
    // All poses are put on one texture, so that no other texture has to be uploaded when the pose changes during a
    // song.
    co_return co_await ShrinkOntoOneSheetAsync(std::move(sprites), DancerPixels);
}

} // namespace

Task<> ClubCharacter::LoadAsync(int clothId, SDPose pose)
{
    const int load = ++_latestLoad;
    if (clothId != _clothId) {
        Sprites sprites = co_await LoadSpritesAsync(clothId, _isDj);
        if (load != _latestLoad)
            co_return;
        // If one of the pictures could not be loaded, this dancer stays invisible. The others dance on.
        if (std::ranges::count(sprites, nullptr) > 0)
            sprites.clear();
        _clothId = sprites.empty() ? 0 : clothId;
        _sprites = std::move(sprites);
    }
    ChangePose(pose);
    SetAlpha(1);
}

void ClubCharacter::ChangePose(SDPose pose)
{
    _currentPose = pose;
    const auto index = static_cast<std::size_t>(pose);
    _renderer->SetPicture(index < _sprites.size() ? _sprites[index] : nullptr);
}

Task<> ClubCharacter::FadeAsync(float alpha, float totalTime)
{
    return AsyncTaskHelper::SetIntervalAsync(
        *this, totalTime,
        [this, from = _renderer->Alpha(), alpha](float progress) { SetAlpha(Lerp(from, alpha, progress)); });
}

// A dancer whose pictures could not be loaded is invisible, and gets no shadow.
void ClubCharacter::SetAlpha(float alpha)
{
    _renderer->SetAlpha(alpha);
    _shadow->SetAlpha(_sprites.empty() ? 0 : alpha);
}

void ClubCharacter::Play(std::string_view animationName)
{
    _animation->Stop(animationName);
    _animation->Play(animationName);
}

void ClubCharacter::PlayIdle()
{
    _animation->Stop();
    _animation->Play("Idle");
    _animation->State("Idle")->SetNormalizedTime(Random::Shared().Float());
}

void ClubCharacter::PlayFlick(float delaySeconds)
{
    Queue(Step::Spin, delaySeconds);
}

void ClubCharacter::PlayFinish(SDPose pose)
{
    // Removes queued steps that would change the final pose, such as those of a dance that has just begun. Hops stay:
    // without them, a dancer who is moving to another place would seem to glide.
    std::erase_if(_taskList, [](const TimedStep& task) { return task.What != Step::Hop; });
    ChangePose(pose);
    PlayIdle();
    Play("Long_e");
}

void ClubCharacter::PlayHops(float seconds)
{
    constexpr float HopSeconds = 0.3f;
    for (float start = 0; start < seconds - HopSeconds / 2; start += HopSeconds)
        Queue(Step::Hop, start);
}

void ClubCharacter::PlayGood()
{
    Play("Transition");
    Queue(Step::TakeGoodPose, TransitionSeconds);
    Queue(Step::DanceGood, 2 * TransitionSeconds);
}

void ClubCharacter::StopGood(SDPose pose)
{
    _animation->Stop("Good");
    ChangePose(pose);
}

void ClubCharacter::FadeOutGood()
{
    if (_animation->IsPlaying("Good") && std::ranges::count(_taskList, Step::SlowDownGood, &TimedStep::What) == 0)
        Queue(Step::SlowDownGood, 0);
}

void ClubCharacter::SetAnimationTime(float time)
{
    _animation->State("Good")->SetNormalizedTime(time);
}

void ClubCharacter::PlayLong()
{
    Play("Long_s");
    Queue(Step::LoopLong, LongStartSeconds);
}

void ClubCharacter::StopLong(bool isSuccess)
{
    StopLongLoop();
    Play(isSuccess ? "Long_e" : "Long_b");
}

void ClubCharacter::StopLoopAnimations()
{
    StopLongLoop();
    FadeOutGood();
}

void ClubCharacter::OnWake()
{
    (*_layerConfig)->Apply(_animation);
}

void ClubCharacter::OnActive()
{
    PlayIdle();
}

void ClubCharacter::Update()
{
    _shadow->GetRect()->SetScale(1 - 0.5f * _body->LocalPosition().y);

    // Goes through the list backwards. A step that Take() adds at the end is then not taken before the next frame.
    for (std::size_t index = _taskList.size(); index-- > 0;) {
        const TimedStep task = _taskList[index];
        if (task.Time < Clock::Time()) {
            _taskList.erase(_taskList.begin() + std::ptrdiff_t(index));
            Take(task.What);
        }
    }
}

void ClubCharacter::Queue(Step step, float delaySeconds)
{
    _taskList.push_back({Clock::Time() + delaySeconds, step});
}

void ClubCharacter::Take(Step step)
{
    switch (step) {
    case Step::Spin:
        return Play("Spin");
    case Step::Hop:
        return Play("Jump");
    case Step::TakeGoodPose:
        return ChangePose(SDPose::Good);
    case Step::DanceGood:
        _animation->State("Good")->speed = 1;
        return Play("Good");
    case Step::LoopLong:
        return Play("Long_m");
    case Step::SlowDownGood:
        return SlowDownGood();
    }
}

// Slows the dance down a little more in each frame. It stops a quarter or three quarters into the clip, where the
// dancer stands upright.
void ClubCharacter::SlowDownGood()
{
    ClipState& dance = *_animation->State("Good");
    const float way = std::fmod(2 * dance.NormalizedTime() + 0.5f, 1.0f);
    if (way >= 0.995f || !dance.enabled)
        return _animation->Stop("Good");
    dance.speed = 1 - way * way;
    Queue(Step::SlowDownGood, 0);
}

void ClubCharacter::StopLongLoop()
{
    std::erase_if(_taskList, [](const TimedStep& task) { return task.What == Step::LoopLong; });
    _animation->Stop("Long_m");
}
