#include "live/scene/SkillManager.h"

#include "core/Numbers.h"
#include "framework/appbase/Option.h"
#include "live/rules/LiveConfig.h"
#include "live/scene/SkillWindow.h"
#include "live/sound/SoundManager.h"

REGISTER_COMPONENT(SkillManager);

Task<> SkillManager::InitializeAsync(std::shared_ptr<LiveModel> model, std::vector<float> invokeTimes)
{
    _model = std::move(model);
    _invokeTimes = std::move(invokeTimes);
    const bool showsWindow = !_invokeTimes.empty() && Option::Current().ShowSkillWindow;
    _window->SetActive(showsWindow);
    return showsWindow ? _window->PrepareAsync(_model->Skills()) : Task<>();
}

void SkillManager::UpdateState()
{
    const float now = _soundManager->Time;
    if (_invokeCount < _invokeTimes.size() && now >= _invokeTimes[_invokeCount])
        Invoke();

    const auto ended = std::erase_if(_activeSkills, [now](const ActiveSkill& skill) { return now > skill.EndTime; });
    if (!_activeSkills.empty())
        _window->SetTimeLeft(InverseLerp(_activeSkills.back().EndTime, _activeSkills.back().BeginTime, now));
    else if (ended > 0)
        _window->Close();
}

void SkillManager::Invoke()
{
    constexpr float GaugeMoveBeginSeconds = 0.3f;

    const LiveSkillModel& skill = _model->Skills().at(_model->Skills().size() - _invokeTimes.size() + _invokeCount++);
    const SkillParameter& parameter = skill.Parameter;
    const float now = _soundManager->Time;
    _activeSkills.push_back({&parameter, now + GaugeMoveBeginSeconds, now + std::max(1.0f, parameter.Seconds)});
    _model->AddHP(parameter.RecoveryValue);
    _comboSupports += parameter.ComboSupportCount;
    _window->Open(skill);
    OnInvoked.Invoke(skill);
}

void SkillManager::Reset()
{
    _invokeCount = 0;
    _comboSupports = 0;
    if (!std::exchange(_activeSkills, {}).empty())
        _window->Close();
}

float SkillManager::GetScoreMultiplier(const JudgedNote& note, Evaluation evaluation) const
{
    const bool isPerfect = evaluation <= Evaluation::Perfect && !note.IsAssisted;
    int percent = 0;
    for (const ActiveSkill& skill : _activeSkills)
        percent += skill.Parameter->ScoreUpRate + (isPerfect ? skill.Parameter->PerfectScoreUpRate : 0);
    return 1 + 0.01f * static_cast<float>(percent);
}

bool SkillManager::IsComboSupported(Evaluation evaluation)
{
    if (IsConnected(evaluation) || _comboSupports == 0)
        return false;
    --_comboSupports;
    return true;
}

bool SkillManager::WillInvoke(float seconds) const
{
    return std::ranges::any_of(
        _invokeTimes, [&](float time) { return time > _soundManager->Time && time - _soundManager->Time < seconds; });
}
