#pragma once

#include "live/ChartModel.h"
#include "live/rules/LiveSkillModel.h"
#include "live/rules/PassiveSkillData.h"
#include "shared/objects/ChartData.h"
#include "shared/services/LiveRecords.h"

class LiveStartInfo;

// The player's subscriptions that have an effect in a live.
struct LivePasses {
    bool HasR2XPass = false;  // doubles the life
    bool HasLivePass = false; // enables the judgement Just Perfect, the marks FAST and SLOW, and the technical score
};

// What LiveModel::AddScore() needs to know about a note.
struct JudgedNote {
    Shared::Objects::NoteType Type{};
    bool IsAssisted = false;
    float RemainingTime = 0; // in seconds; positive when the note was hit early
};

// The current state of a live: score, combo, life, and how often each judgement was given.
class LiveModel {
public:
    static constexpr int DangerBorder = 200;

    // `skills` are the skills of the cards in this live. In a tower, they fire in this order. In other lives, the first
    // one must be the leader's skill or, in a room, the skill of the player's own card.
    LiveModel(const LiveStartInfo& startInfo, std::vector<LiveSkillModel> skills, LivePasses passes);
    // Creates the model for the results of a DJ simulator session, which has no charts and no score. The results still
    // show a score rank, which depends on the power of the main deck. So Score() returns this power.
    LiveModel();
    static std::shared_ptr<LiveModel> CreateMock(const LiveStartInfo& startInfo);

    // The id that the server has given to this live. 0 when the live was not started on the server.
    std::int64_t LogId = 0;

    const std::vector<std::shared_ptr<ChartModel>>& Charts() const { return _charts; }
    const std::shared_ptr<ChartModel>& FirstChart() const { return _charts.at(0); }
    // In the order in which they fire. There are five skills, or in a tower one for each card.
    const std::vector<LiveSkillModel>& Skills() const { return _skills; }
    const PassiveSkillData& Passive() const { return _passive; }
    bool HasLivePass() const { return _hasLivePass; }
    bool ShowTechnicalScore() const { return _showTechnicalScore; }
    int TotalNoteCount() const { return _totalNoteCount; }
    int TargetScore() const { return _targetScore; }
    // The live celebrates each combo that is a multiple of this number.
    int EffectTriggerComboCount() const { return std::max(1, (_totalNoteCount + 99) / 100) * 10; }

    int Score() const { return _score; }
    int Combo() const { return _combo; }
    int MaxCombo() const { return _maxCombo; }
    int HP() const { return _hp; }
    bool IsDanger() const { return _hp <= DangerBorder; }
    const Shared::Logic::EvaluationCounts& EvaluationCounts() const { return _evaluationCounts; }
    // How many hits of each judgement were early.
    const Shared::Logic::EvaluationCounts& FastCounts() const { return _fastCounts; }
    // By how many seconds each tap was early. Negative for late taps, and for taps that the player has missed.
    const std::vector<float>& Gaps() const { return _gaps; }
    int TechnicalScore() const;
    ::ScoreRank ScoreRank() const;
    Shared::Objects::ClearRank ClearRank() const;
    Shared::Services::ScoreData ToScoreData() const;

    // Counts a judgement and returns the points that it brings. Notes that an assist plays bring points, but are not
    // counted. With `isComboSupported`, a bad judgement does not end the combo.
    int AddScore(const JudgedNote& note, Shared::Logic::Evaluation evaluation, float multiplier, bool isComboSupported);
    // Does nothing once the life has run out.
    void AddHP(int value);
    void Reset();

private:
    std::vector<std::shared_ptr<ChartModel>> _charts;
    std::vector<LiveSkillModel> _skills;
    PassiveSkillData _passive;
    bool _hasLivePass = false;
    bool _showTechnicalScore = false;
    // Copies of the assist options, made at the start of the live. The results are calculated from these copies,
    // because AssistOption may be different by then: when a live closes, AssistOption returns to the saved options.
    bool _isAssist = false;
    bool _disableSoflan = false;
    float _deadScoreMultiplier = 1; // the factor for scores after the life has run out; 1 in the tutorial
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
