#include "live/stage/LiveCharacterManager.h"

#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "features/events/raid/RaidBossCharacter.h"
#include "live/notes/Note.h"
#include "live/rules/LiveModel.h"
#include "live/sound/SoundManager.h"

using SDPose = ClubCharacter::SDPose;

REGISTER_COMPONENT(LiveCharacterManager, IEvaluated);

namespace {

Identity LastPointOf(const Note& note)
{
    return note.Next ? LastPointOf(*note.Next) : note.Id();
}

} // namespace

void LiveCharacterManager::SetCharacters(std::vector<Ref<ClubCharacter>> characters,
                                         std::shared_ptr<const LiveModel> model, Ref<SoundManager> soundManager)
{
    _model = std::move(model);
    _soundManager = soundManager;
    if (characters.empty())
        return;
    _djCharacter = characters.front();
    _freeCharacterQueue.assign(characters.begin() + 1, characters.end());
    _characters = std::move(characters);
    std::ranges::stable_sort(_characters, {},
                             [](Ref<ClubCharacter> dancer) { return dancer->GetRect()->LocalPosition().x; });
}

void LiveCharacterManager::SetRhythmTimes(std::deque<float> times)
{
    _rhythmTimes = std::move(times);
    _isFinished = false;
}

void LiveCharacterManager::OnEvaluated(Note& note, Evaluation evaluation)
{
    if (_characters.empty())
        return;
    if (!IsConnected(evaluation))
        return ReactToMiss(note);

    const bool cheers = !note.IsAssisted() && _model->Combo() == _model->EffectTriggerComboCount()
                        && !_model->IsDanger() && !_isFinished;
    if (cheers) {
        for (const Ref<ClubCharacter>& dancer : _characters)
            dancer->PlayGood();
    }
    ReactToHit(note);
    if (_attackEffectBuffer)
        Shoot();
}

void LiveCharacterManager::ReactToHit(const Note& note)
{
    switch (note.Data.Type) {
    case NoteType::Tap1:
    case NoteType::Tap2:
        return JumpFor(note.DoubleLineId);
    case NoteType::ScratchLeft:
    case NoteType::ScratchRight:
        return _djCharacter->PlayScratch();
    case NoteType::StopStart:
        return _djCharacter->PlayLong();
    case NoteType::StopEnd:
        return _djCharacter->StopLong(true);
    case NoteType::LongStart:
        return BeginHold(note);
    case NoteType::LongMiddle:
    case NoteType::LongEnd:
        if (!note.Next)
            EndHold(note, true);
        return;
    case NoteType::Slide:
        return Spin(note.Data.Direction);
    default:
        return;
    }
}

void LiveCharacterManager::ReactToMiss(const Note& note)
{
    for (const Ref<ClubCharacter>& dancer : _characters)
        dancer->StopGood(_model->IsDanger() ? SDPose::Bad : SDPose::Normal);
    if (note.Data.Type == NoteType::StopEnd)
        _djCharacter->StopLong(false);
    else if (note.Data.Type == NoteType::LongMiddle || note.Data.Type == NoteType::LongEnd)
        EndHold(note, false);
}

// When several notes are hit at the same time, one dancer jumps. Single notes have the `doubleLineId` 0, and do not
// make anybody jump.
void LiveCharacterManager::JumpFor(int doubleLineId)
{
    if (_freeCharacterQueue.empty() || doubleLineId == 0 || doubleLineId == _lastDoubleLineId)
        return;
    _lastDoubleLineId = doubleLineId;
    _freeCharacterQueue.front()->PlayTap();
    std::ranges::rotate(_freeCharacterQueue, _freeCharacterQueue.begin() + 1);
}

void LiveCharacterManager::BeginHold(const Note& start)
{
    if (_freeCharacterQueue.empty() || !start.Next)
        return;
    _freeCharacterQueue.front()->PlayLong();
    _longCharacters.emplace(LastPointOf(start), _freeCharacterQueue.front());
    _freeCharacterQueue.pop_front();
}

void LiveCharacterManager::EndHold(const Note& point, bool isSuccess)
{
    if (const auto hold = _longCharacters.extract(LastPointOf(point))) {
        hold.mapped()->StopLong(isSuccess);
        _freeCharacterQueue.push_back(hold.mapped());
    }
}

// Lets the dancers spin one after another, beginning on the side where the flick starts.
void LiveCharacterManager::Spin(int direction)
{
    if (direction == 0)
        return;
    for (std::size_t place = 0; place < _characters.size(); ++place)
        _characters[place]->PlayFlick(0.05f * float(direction > 0 ? place : _characters.size() - 1 - place));
}

void LiveCharacterManager::OnRecover()
{
    if (_characters.empty() || _characters.front()->CurrentPose() != SDPose::Bad || _model->IsDanger())
        return;
    for (const Ref<ClubCharacter>& dancer : _characters)
        dancer->ChangePose(SDPose::Normal);
}

void LiveCharacterManager::Reset()
{
    for (const Ref<ClubCharacter>& dancer : _characters) {
        dancer->StopGood(SDPose::Normal);
        dancer->StopLong(false);
    }
    for (const auto& [lastPoint, dancer] : std::exchange(_longCharacters, {}))
        _freeCharacterQueue.push_back(dancer);
    _lastDoubleLineId = 0;
    _isFinished = false;
    _prevShootTime = 0;
}

Task<> LiveCharacterManager::BeginRaidAsync(const RaidBossMaster* boss)
{
    _attackEffectBuffer.emplace(_attackEffectBase, 8, nullptr, true);
    return _raidBoss->ShowAsync(boss);
}

void LiveCharacterManager::OnScoreRankChanged(ScoreRank rank)
{
    if (_attackEffectBuffer)
        _raidBoss->OnScoreRankChanged(rank);
}

void LiveCharacterManager::EndRaid()
{
    _raidBoss->Hide();
}

void LiveCharacterManager::Shoot()
{
    if (_soundManager->Time < _prevShootTime + BossDamageIntervalSeconds)
        return;
    _prevShootTime = _soundManager->Time;
    _attackEffectBuffer->Get()->Play();
    _bossDamageTimes.push_back(Clock::Time() + RaidBossAttackEffect::AnimationSeconds);
}

void LiveCharacterManager::Update()
{
    if (!_bossDamageTimes.empty() && _bossDamageTimes.front() < Clock::Time()) {
        _bossDamageTimes.pop_front();
        _raidBoss->PlayDamage();
    }
    if (_isFinished || _characters.empty() || _soundManager->MeasureIndexAndPosition() == 0)
        return;

    const bool bounces = !_rhythmTimes.empty() && _rhythmTimes.front() < _soundManager->Time + RhythmDelaySeconds;
    if (bounces) {
        _rhythmTimes.pop_front();
        _isFinished = _rhythmTimes.empty();
    }
    for (const Ref<ClubCharacter>& dancer : _characters) {
        dancer->SetAnimationTime(_soundManager->MeasurePosition());
        if (bounces)
            dancer->PlayRhythm();
        if (_isFinished)
            dancer->FadeOutGood();
    }
}

// Stops the looping animations of the dancers, because the dancers belong to the club, which outlives the live. At the
// end of the program, however, they may already have been destroyed.
void LiveCharacterManager::OnDestroy()
{
    for (const Ref<ClubCharacter>& dancer : _characters) {
        if (dancer)
            dancer->StopLoopAnimations();
    }
}
