#pragma once

#include "live/rules/LiveModel.h"

class SkillWindow;
class SoundManager;

// Fires the skills of a live at their times. While a skill is active, it changes how judgements are scored.
class SkillManager : public Component {
public:
    // Invoked when a skill has fired. Its effects on life and combo have already been applied.
    Event<LiveSkillModel> OnInvoked;

    // The skills fire one after another at `invokeTimes`. If there are fewer times than skills, the first skills are
    // left out.
    Task<> InitializeAsync(std::shared_ptr<LiveModel> model, std::vector<float> invokeTimes);
    const std::vector<float>& InvokeTimes() const { return _invokeTimes; }

    // Call it in each frame of the live.
    void UpdateState();
    // Starts over, so that all skills fire again.
    void Reset();

    float GetScoreMultiplier(const JudgedNote& note, Shared::Logic::Evaluation evaluation) const;
    // Whether a skill keeps the combo alive in spite of this judgement. Skills can only do this a limited number of
    // times, and each call that returns true counts as one time.
    bool IsComboSupported(Shared::Logic::Evaluation evaluation);
    // Whether a skill will fire within this many seconds.
    bool WillInvoke(float seconds) const;

private:
    struct ActiveSkill {
        const SkillParameter* Parameter;
        // The time at which the gauge in the skill window begins to shrink, and the time at which the skill ends and
        // the gauge is empty.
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
