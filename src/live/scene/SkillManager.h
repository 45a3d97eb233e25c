#pragma once

#include "live/rules/LiveModel.h"

class SkillWindow;
class SoundManager;

// Fires the deck's skills at their times, and tells what those at work do to a judgement.
class SkillManager : public Component {
public:
    // After its life and its combo supports have been given.
    Event<LiveSkillModel> OnInvoked;

    // The last of the model's skills fires at the last of the times, and so on backwards.
    Task<> InitializeAsync(std::shared_ptr<LiveModel> model, std::vector<float> invokeTimes);
    const std::vector<float>& InvokeTimes() const { return _invokeTimes; }

    // In each frame of the loop.
    void UpdateState();
    // Every skill is to fire again.
    void Reset();

    float GetScoreMultiplier(const JudgedNote& note, Shared::Logic::Evaluation evaluation) const;
    // For a judgement that would break the combo it spends a support, if one is left.
    bool IsComboSupported(Shared::Logic::Evaluation evaluation);
    // Whether one will fire within so many seconds.
    bool WillInvoke(float seconds) const;

private:
    struct ActiveSkill {
        const SkillParameter* Parameter;
        // The gauge runs out between these two.
        float BeginTime;
        float EndTime;
    };

    void Invoke();

    Wired<SoundManager> _soundManager{this, "_soundManager"};
    Wired<SkillWindow> _window{this, "_window"};
    std::shared_ptr<LiveModel> _model;
    std::vector<float> _invokeTimes;
    std::size_t _invokeCount = 0;
    std::vector<ActiveSkill> _activeSkills;
    int _comboSupports = 0;
};
