#include "live/rules/LiveModel.h"

#include "app/tutorial/TutorialManager.h"
#include "core/Numbers.h"
#include "core/Random.h"
#include "features/options/AssistOption.h"
#include "live/rules/LiveConfig.h"
#include "live/start/LiveStartInfo.h"
#include "shared/Player.h"
#include "shared/logic/LiveCalculator.h"

using Shared::Logic::LiveCalculator;

namespace {

constexpr int TrainingHP = (1 << 30) - 1;

// Returns the skills in the order in which they fire: four random skills, and then the leader's, because the last skill
// fires in the climax of the song. Among the four, a skill is only repeated when there are fewer than four different
// ones.
std::vector<LiveSkillModel> DrawSkillOrder(const std::vector<LiveSkillModel>& skills)
{
    constexpr std::size_t DrawnCount = 4;
    if (skills.empty())
        return {};
    std::vector<LiveSkillModel> order;
    while (order.size() < DrawnCount) {
        std::vector<LiveSkillModel> round = skills;
        Random::Shared().Shuffle(round);
        order.insert(order.end(), round.begin(), round.begin() + std::min(round.size(), DrawnCount - order.size()));
    }
    order.push_back(skills.front());
    return order;
}

} // namespace

LiveModel::LiveModel(const LiveStartInfo& startInfo, std::vector<LiveSkillModel> skills, LivePasses passes)
    : _charts(startInfo.Charts),
      _skills(startInfo.Kind->FiresEverySkill() ? std::move(skills) : DrawSkillOrder(skills)),
      _passive(startInfo.GetPassiveSkillData()),
      _hasLivePass(passes.HasLivePass),
      _showTechnicalScore(passes.HasLivePass && !startInfo.Kind->IsLent()),
      _isAssist(AssistOption::Current().IsAnyOn()),
      _disableSoflan(AssistOption::Current().DisableSoflan),
      _deadScoreMultiplier(TutorialManager::IsMainTutorial() ? 1 : LiveCalculator::DeadScoreMultiplier)
{
    const LiveCalculator::Charts masters = startInfo.ChartMasters();
    _totalNoteCount = LiveCalculator::GetTotalNoteCount(masters);
    if (_totalNoteCount > 0)
        _baseScore = LiveCalculator::GetBaseScore(startInfo.GetDeckPower(), masters, _totalNoteCount);
    _targetScore = startInfo.Kind->TargetScore().value_or(LiveCalculator::GetTargetScore(masters));
    _beginHP = startInfo.IsTraining ? TrainingHP
               : passes.HasR2XPass  ? LiveCalculator::R2XPassHP
                                    : LiveCalculator::DefaultHP;
    _gaps.reserve(_totalNoteCount);
    Reset();
}

LiveModel::LiveModel()
    : _targetScore(LiveCalculator::TargetDeckPower),
      _beginHP(LiveCalculator::DefaultHP),
      _score(Player::GetMainDeckParameterDetail().Total),
      _hp(_beginHP)
{
}

std::shared_ptr<LiveModel> LiveModel::CreateMock(const LiveStartInfo& startInfo)
{
    const LiveSkillModel skill(Player::Data->Inventory.Cards.begin()->second);
    const auto model = std::make_shared<LiveModel>(startInfo, std::vector{skill}, LivePasses{.HasLivePass = true});

    Random& random = Random::Shared();
    int notesLeft = model->_totalNoteCount;
    model->_score = random.Int(100, 1'000'000);
    model->_maxCombo = random.Int(0, notesLeft + 1);
    for (std::size_t grade = 0; grade < model->_evaluationCounts.size(); ++grade) {
        const int count = random.Int(0, notesLeft + 1);
        model->_evaluationCounts[grade] = count;
        model->_fastCounts[grade] = random.Int(0, count + 1);
        notesLeft -= count;
    }
    model->_gaps.resize(1000);
    std::ranges::generate(model->_gaps, [&random] { return random.Float(-0.2f, 0.2f); });
    return model;
}

int LiveModel::TechnicalScore() const
{
    return LiveCalculator::CalculateTechnicalScore(_evaluationCounts, _totalNoteCount, _disableSoflan);
}

ScoreRank LiveModel::ScoreRank() const
{
    return LiveCalculator::GetScoreRank(_score, _targetScore);
}

Shared::Objects::ClearRank LiveModel::ClearRank() const
{
    return LiveCalculator::CalculateClearRank(_hp, _maxCombo, _totalNoteCount, _evaluationCounts, _isAssist);
}

Shared::Services::ScoreData LiveModel::ToScoreData() const
{
    const auto [justPerfect, perfect, great, good, bad, miss] = _evaluationCounts;
    return {_hp, _score, _maxCombo, justPerfect, perfect, great, good, bad, miss};
}

int LiveModel::AddScore(const JudgedNote& note, Evaluation evaluation, float multiplier, bool isComboSupported)
{
    if (_hp == 0)
        multiplier *= _deadScoreMultiplier;
    if (_disableSoflan)
        multiplier *= LiveCalculator::DisableSoflanScoreMultiplier;
    multiplier *= _passive.ScoreMultiplier;

    if (note.IsAssisted) {
        multiplier *= _passive.AssistMultiplier * LiveCalculator::AssistScoreMultiplier;
    } else {
        const LiveConfig& config = LiveConfig::Instance();
        if (config.IsGapTargetType(note.Type))
            _gaps.push_back(note.RemainingTime);
        if (!isComboSupported)
            _combo = IsConnected(evaluation) ? _combo + 1 : 0;
        _maxCombo = std::max(_maxCombo, _combo);
        ++_evaluationCounts.at(std::to_underlying(evaluation));
        if (note.RemainingTime > 0)
            ++_fastCounts.at(std::to_underlying(evaluation));
        const auto damage = static_cast<float>(config.GetDamage(evaluation));
        _hp = std::max(0, _hp - Truncate(_passive.DamageMultiplier * damage));
    }

    const int added = LiveCalculator::GetSingleTapScore(_baseScore, _combo, evaluation, multiplier);
    _score += added;
    return added;
}

void LiveModel::AddHP(int value)
{
    if (_hp > 0)
        _hp += value;
}

void LiveModel::Reset()
{
    _evaluationCounts = _fastCounts = {};
    _gaps.clear();
    _score = _combo = _maxCombo = 0;
    _hp = _beginHP;
}
