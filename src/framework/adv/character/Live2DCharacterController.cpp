#include "framework/adv/character/Live2DCharacterController.h"

#include "assets/sound/players/VoicePlayer.h"
#include "core/Strings.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"

namespace Orvel::Addons::Live2D {
namespace {

constexpr const char* DefaultName = "default";
constexpr std::string_view IdleMotion = "idle_01";
constexpr std::string_view NormalExpression = "E_normal";
constexpr std::string_view ExpressionlessEnding = "_E";
constexpr float AutoMouthTimeScale = 8;

// Fades the character out, then hides or destroys it. This is a free function, because the coroutine of a member
// function would end together with the character.
Task<> HideCharacterAsync(Ref<Live2DCharacterController> character, float fadeTime, bool destroys, CancelToken token,
                          CancelToken untilShown)
{
    if (fadeTime > 0) {
        co_await CatchCancel(character->CrossFader()->FadeOutAsync(fadeTime));
        if (token.IsCancelled() || untilShown.IsCancelled() || !character)
            co_return;
        if (character->CrossFader()->CharaDisplay() && character->CrossFader()->Opacity() > 0)
            co_return;
        character->Model()->Actor().SetExpression(PuppetActor::NoExpression);
        character->Model()->Actor().SkipExpressionFade();
    }
    character->SetActive(false);
    if (destroys)
        character->GetNode()->Destroy();
}

float SecondsFor(float distance, float speed)
{
    return speed > 0 ? std::abs(distance) / speed : 0;
}

} // namespace

REGISTER_COMPONENT(Live2DCharacterController);

void Live2DCharacterController::Initialize(std::string voiceCueSheet)
{
    _voicePlayer = std::make_shared<Sound::VoicePlayer>(std::move(voiceCueSheet));
    _lipSyncInput->Initialize(_voicePlayer);

    const PuppetData& data = _model->Actor().Data();
    _motionDic.clear();
    for (const PuppetData::Motion& motion : data.motions) {
        if (_motions && std::ranges::count(*_motions, motion.name) == 0)
            continue;
        if (motion.name == IdleMotion)
            _motionDic.insert_or_assign(DefaultName, &motion);
        _motionDic.insert_or_assign(motion.name, &motion);
    }
    for (int index = 0; const PuppetData::Expression& expression : data.expressions) {
        if (expression.name == NormalExpression)
            _expressionDic[DefaultName] = index;
        _expressionDic[expression.name] = index++;
    }
}

void Live2DCharacterController::PlayAnimation(std::string_view animationName, bool returnToDefault)
{
    if (animationName.empty())
        return;
    // The motions contain their own blinking, so the automatic blinking is switched off until they have ended.
    _model->Actor().SetBlinks(false);
    const std::vector<std::string> entries = Split(animationName, ',');
    _animationQueue.assign(entries.begin() + 1, entries.end());
    if (returnToDefault)
        _animationQueue.emplace_back(DefaultEntry);
    PlayAnimationCore(entries.front());
}

void Live2DCharacterController::PlayAnimationCore(std::string_view entry)
{
    const std::string motionName(entry.substr(0, entry.find('@')));
    const std::string_view expressionName = entry.substr(std::min(motionName.size() + 1, entry.size()));

    const auto* motion = _motionDic.Find(motionName);
    if (!motion) {
        _animationQueue.clear();
        _model->Actor().SetBlinks(true);
        return;
    }
    _model->Actor().PlayMotion((*motion)->name, {.onEnd = [this] { OnMotionEnded(); }});
    PlayExpression(motionName.ends_with(ExpressionlessEnding) ? expressionName : DefaultName);
}

void Live2DCharacterController::OnMotionEnded()
{
    if (_animationQueue.empty())
        return _model->Actor().SetBlinks(true);
    const std::string entry = std::move(_animationQueue.front());
    _animationQueue.pop_front();
    PlayAnimationCore(entry);
}

void Live2DCharacterController::PlayExpression(std::string_view expressName)
{
    if (const int* index = _expressionDic.Find(std::string(expressName)))
        _model->Actor().SetExpression(*index);
}

std::vector<std::string> Live2DCharacterController::Expressions() const
{
    std::vector<std::string> names = _expressionDic.Keys();
    std::erase(names, DefaultName);
    return names;
}

std::vector<std::string> Live2DCharacterController::GetAllMotions(bool includesExpressionless,
                                                                  bool includesLooping) const
{
    std::vector<std::string> names;
    for (const auto& [name, motion] : _motionDic) {
        if (name != DefaultName && (includesLooping || !motion->loops)
            && (includesExpressionless || !name.ends_with(ExpressionlessEnding)))
            names.push_back(name);
    }
    return names;
}

Playback Live2DCharacterController::PlayVoice(std::string_view cueName, bool isLipSync)
{
    SetLipSync(isLipSync);
    return _voicePlayer->Play(cueName);
}

void Live2DCharacterController::StopVoice()
{
    _voicePlayer->Stop();
}

void Live2DCharacterController::TogglePause(bool isPause)
{
    _voicePlayer->TogglePause(isPause);
}

void Live2DCharacterController::SetVolume(float volume)
{
    _voicePlayer->SetVolume(volume);
}

void Live2DCharacterController::SetAutoLipSync(bool isOn)
{
    _model->Actor().SetMouthSwing(isOn ? AutoMouthTimeScale : 0);
    SetLipSync(!isOn);
    _model->Actor().SetMouthOpening(0);
}

void Live2DCharacterController::SetLipSync(bool isOn)
{
    _lipSyncInput->SetEnabled(isOn);
    if (!isOn)
        _model->Actor().SetMouthOpening(0);
}

Task<> Live2DCharacterController::ShowAsync(float fadeTime)
{
    _hides.Renew();
    SetActive(true);
    _crossFader->SetOpacity(fadeTime > 0 ? 0 : 1);
    return _crossFader->FadeInAsync(fadeTime);
}

Task<> Live2DCharacterController::HideAsync(float fadeTime, bool destroyAfterHiding, CancelToken token)
{
    return HideCharacterAsync(this, fadeTime, destroyAfterHiding, token, _hides.Token());
}

Task<> Live2DCharacterController::MoveToAsync(float targetX, float speed, Ease ease)
{
    return Animate(this, Animated::X(Display()), targetX, SecondsFor(targetX - PositionX(), speed),
                   {.ease = ease, .token = _moves.Renew()});
}

Task<> Live2DCharacterController::ScaleToAsync(float targetScale, float speed, Ease ease)
{
    const float seconds = SecondsFor(targetScale - Display()->Scale().x, speed);
    return Animate(this, Animated::Scale(Display()), targetScale, seconds, {.ease = ease});
}

float Live2DCharacterController::PositionX() const
{
    return Display()->Position().x;
}

float Live2DCharacterController::PositionY() const
{
    return Display()->Position().y;
}

void Live2DCharacterController::SetPositionX(float x)
{
    Display()->SetX(x);
}

void Live2DCharacterController::SetPositionY(float y)
{
    Display()->SetY(y);
}

void Live2DCharacterController::OnDestroy()
{
    if (_voicePlayer)
        _voicePlayer->Stop();
}

} // namespace Orvel::Addons::Live2D
