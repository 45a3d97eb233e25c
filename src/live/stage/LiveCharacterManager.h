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

// Makes the dancers in the club move to the song and react to the player's hits. In a raid, the hits also shoot at the
// boss.
class LiveCharacterManager : public Component, public IEvaluated {
public:
    // A bounce begins this long before the beat, so that the dancer is at the lowest point on the beat.
    static constexpr float RhythmDelaySeconds = 1.0f / 12;
    static constexpr float BossDamageIntervalSeconds = 0.1f;

    // The first character is the DJ. When a movie hides the club, this function is not called. There are no dancers
    // then, and this class only shows the boss of a raid.
    void SetCharacters(std::vector<Ref<ClubCharacter>> characters, std::shared_ptr<const LiveModel> model,
                       Ref<SoundManager> soundManager);
    // The times at which the dancers bounce, in seconds on the live's clock. After the last bounce, the dancers stop
    // dancing.
    void SetRhythmTimes(std::deque<float> times);

    void OnEvaluated(Note& note, Shared::Logic::Evaluation evaluation) override;
    // Call it when a skill has given back life. If the life is out of danger, the dancers stop looking exhausted.
    void OnRecover();
    void Reset();

    Task<> BeginRaidAsync(const RaidBossMaster* boss);
    void OnScoreRankChanged(ScoreRank rank);
    void EndRaid();

protected:
    void Update() override;
    void OnDestroy() override;

private:
    void ReactToHit(const Note& note);
    void ReactToMiss(const Note& note);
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
    // The dancers that move for a note as long as the player holds it. The key is the id of the last note in the chain.
    std::map<Identity, Ref<ClubCharacter>> _longCharacters;
    std::deque<float> _rhythmTimes;
    int _lastDoubleLineId = 0;
    bool _isFinished = false;

    std::optional<RingBuffer<RaidBossAttackEffect>> _attackEffectBuffer; // set only in a raid
    std::deque<double> _bossDamageTimes;
    float _prevShootTime = 0;
};
