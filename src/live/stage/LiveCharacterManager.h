#pragma once

#include "features/club/stage/ClubCharacter.h"
#include "features/events/raid/RaidBossAttackEffect.h"
#include "live/rules/IEvaluated.h"
#include "shared/logic/LiveTypes.h"
#include "ui/pools/RingBuffer.h"

class LiveModel;
class RaidBossCharacter;
class SoundManager;
struct RaidBossMaster;

// Lets the club's dancers answer the song and the player's hits, and in a raid shoot at the boss.
class LiveCharacterManager : public Component, public IEvaluated {
public:
    // A bounce begins this early, so that its deepest point is on the beat.
    static constexpr float RhythmDelaySeconds = 1.0f / 12;
    static constexpr float BossDamageIntervalSeconds = 0.1f;

    // The first is the DJ. Without dancers, as behind a movie, only a raid's boss is shown.
    void SetCharacters(std::vector<Ref<ClubCharacter>> characters, std::shared_ptr<const LiveModel> model,
                       Ref<SoundManager> soundManager);
    // The clock times of the bounces. The dance ends with the last.
    void SetRhythmTimes(std::deque<float> times);

    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;
    // After a skill has given life back.
    void OnRecover();
    void Reset();

    Task<> BeginRaidAsync(const RaidBossMaster* boss);
    void OnScoreRankChanged(ScoreRank rank);
    void EndRaid();

protected:
    void Update() override;
    void OnDestroy() override;

private:
    void React(const Note& note);
    void JumpFor(int doubleLineId);
    void BeginHold(const Note& start);
    void EndHold(const Note& point, bool isSuccess);
    void Spin(int direction);
    void Shoot();

    Wired<RaidBossCharacter> _raidBoss{this, "_raidBoss"};
    Wired<RaidBossAttackEffect> _attackEffectBase{this, "_attackEffectBase"};

    std::shared_ptr<const LiveModel> _model;
    Ref<SoundManager> _soundManager;
    Ref<ClubCharacter> _djCharacter;
    std::vector<Ref<ClubCharacter>> _characters; // from left to right
    std::deque<Ref<ClubCharacter>> _freeCharacterQueue;
    std::map<Identity, Ref<ClubCharacter>> _longCharacters; // by the last point of the hold
    std::deque<float> _rhythmTimes;
    int _lastDoubleLineId = 0;
    bool _isFinished = false;

    std::optional<RingBuffer<RaidBossAttackEffect>> _attackEffectBuffer; // only in a raid
    std::deque<double> _bossDamageTimes;
    float _prevShootTime = 0;
};
