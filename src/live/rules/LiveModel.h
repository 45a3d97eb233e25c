#pragma once

#include "live/ChartModel.h"
#include "live/rules/LiveSkillModel.h"
#include "live/rules/PassiveSkillData.h"
#include "shared/objects/ChartData.h"
#include "shared/services/LiveRecords.h"

class LiveStartInfo;

// The subscriptions that change a live.
struct LivePasses {
    bool HasR2XPass = false;  // twice the life
    bool HasLivePass = false; // the best grade, FAST and SLOW, the technical score
};

// What scoring needs to know of a note.
struct JudgedNote {
    Shared::Objects::NoteType Type{};
    bool IsAssisted = false;
    float RemainingTime = 0; // positive when it was hit early
};

// How a live stands: score, combo, life and the count of every judgement.
class LiveModel {
public:
    static constexpr int DangerBorder = 200;

    // The skills are those of the deck, its first card first.
    LiveModel(const LiveStartInfo& startInfo, std::vector<LiveSkillModel> skills, LivePasses passes);
    // For a session of the DJ simulator, which has no charts and scores the main deck's power.
    LiveModel();
    // Made-up results.
    static std::shared_ptr<LiveModel> CreateMock(const LiveStartInfo& startInfo);

    // The play that the server has opened; 0 when there is none.
    std::int64_t LogId = 0;

    const std::vector<std::shared_ptr<ChartModel>>& Charts() const { return _charts; }
    const std::shared_ptr<ChartModel>& FirstChart() const { return _charts.at(0); }
    // In the order in which they fire: five, or in a tower one for each card.
    const std::vector<LiveSkillModel>& Skills() const { return _skills; }
    const PassiveSkillData& Passive() const { return _passive; }
    bool HasLivePass() const { return _hasLivePass; }
    bool ShowTechnicalScore() const { return _showTechnicalScore; }
    int TotalNoteCount() const { return _totalNoteCount; }
    int TargetScore() const { return _targetScore; }
    // The step of the combo at which the stage cheers.
    int EffectTriggerComboCount() const { return std::max(1, (_totalNoteCount + 99) / 100) * 10; }

    int Score() const { return _score; }
    int Combo() const { return _combo; }
    int MaxCombo() const { return _maxCombo; }
    int HP() const { return _hp; }
    bool IsDanger() const { return _hp <= DangerBorder; }
    const Shared::Logic::EvaluationCounts& EvaluationCounts() const { return _evaluationCounts; }
    // How many of each were early.
    const Shared::Logic::EvaluationCounts& FastCounts() const { return _fastCounts; }
    // By how many seconds each tap was early.
    const std::vector<float>& Gaps() const { return _gaps; }
    int TechnicalScore() const;
    ::ScoreRank ScoreRank() const;
    Shared::Objects::ClearRank ClearRank() const;
    Shared::Services::ScoreData ToScoreData() const;

    // Gives the points that the judgement has added. With combo support the combo stays as it is.
    int AddScore(const JudgedNote& note, Shared::Logic::Evaluation evaluation, float multiplier, bool isComboSupported);
    // Life that has run out does not come back.
    void AddHP(int value);
    void Reset();

private:
    std::vector<std::shared_ptr<ChartModel>> _charts;
    std::vector<LiveSkillModel> _skills;
    PassiveSkillData _passive;
    bool _hasLivePass = false;
    bool _showTechnicalScore = false;
    // As they were at the start: the results still ask when the live's own assists are gone.
    bool _isAssist = false;
    bool _disableSoflan = false;
    float _deadScoreMultiplier = 1; // once life has run out, which costs a newcomer nothing
    int _totalNoteCount = 0;
    int _targetScore = 0;
    int _beginHP = 0;
    float _baseScore = 0;

    int _score = 0;
    int _combo = 0;
    int _maxCombo = 0;
    int _hp = 0;
    Shared::Logic::EvaluationCounts _evaluationCounts{};
    Shared::Logic::EvaluationCounts _fastCounts{};
    std::vector<float> _gaps;
};
