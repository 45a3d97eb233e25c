#pragma once

#include "live/sound/LiveAcbContainer.h"
#include "live/sound/SoundManagerBase.h"
#include "shared/objects/ChartData.h"

class DJButtonConfig;
class DJSimulatorCharacterManager;
class DJSimulatorDisc;
struct DJSimulatorSetlistMaster;
struct MusicMaster;

namespace Engine {
class Button;
class Label;
class Toggle;
} // namespace Engine

// Mixes songs into each other without an end: a set list's, those that the player picks, or else what goes well with
// the present one. It tells how long the play has lasted, and ends it after a song when the player wishes so.
class DJSimulatorSoundManager : public SoundManagerBase {
public:
    // Whether the cover tells what comes next, or leaves it a surprise until the mix begins.
    enum class Jacket { Shown, Hidden };

    // How soon before its earliest beginning a mix is prepared.
    static constexpr float PreparationSeconds = 1;
    // Among how many of the songs the best match is sought.
    static constexpr int CandidateCount = 20;

    // As "03:25.40".
    static std::string TimeText(float seconds);

    void Initialize() override;

    // The song's part that the player has chosen for mixes. Nothing when it has none, or when the next mix has begun.
    Task<> SetNextMusicAsync(const MusicMaster* music, Jacket jacket);
    // From its first song. The player can then pick none.
    void PlaySetlist(const DJSimulatorSetlistMaster* setlist);

    void PlaySE(std::string_view name, LiveSECategory category);
    // The held pad, which lays its effect on the music; null is none.
    Ref<DJButtonConfig> Effect() const { return _effect; }
    void SetEffect(Ref<DJButtonConfig> effect) { _effect = effect; }

    const Stream<>& OnClickDisc() const { return _onClickDisc; }
    // When a song's part has become the current one: the song, and the timings of its file.
    const Stream<std::pair<int, ChartCommonData>>& OnFinishMix() const { return _onFinishMix; }
    // Once, when the last song is over.
    const Stream<>& OnFinish() const { return _onFinish; }

    // Since the play began.
    float TotalTime() const { return std::max(0.0f, Time + _playedTime); }
    // The play has lasted long enough for its reward.
    bool RewardAvailable() const { return _rewardAvailable; }
    const MusicMixMaster* CurrentMusic() const { return _currentMusic; }
    const MusicMixMaster* NextMusic() const { return _nextMusic; }

protected:
    void Update() override;
    void OnDestroy() override;

private:
    using Chart = std::shared_ptr<Shared::Objects::ChartData>;

    Task<> SetNextMusicAsync(const MusicMixMaster* mix, Jacket jacket);
    Task<> StartFirstAsync();
    Task<Chart> LoadNextAsync();
    Task<> BeginMixAsync();
    void BecomeCurrent(Chart chart);
    void SetNextMusicFromSetlist();
    void ChooseNext();
    std::vector<const MusicMixMaster*> Candidates() const;

    Task<> FinishAfterThisAsync();
    void ShowFinishing(bool isFinishing);
    void SetMusicChange(bool isAvailable);
    void FollowMusic();
    void ShowTimes();
    void Scratch();

    Wired<DJSimulatorCharacterManager> _characterManager{this, "_characterManager"};
    // They change roles at every seam.
    Wired<DJSimulatorDisc> _currentDisc{this, "_currentDisc"};
    Wired<DJSimulatorDisc> _nextDisc{this, "_nextDisc"};
    Wired<Label> _totalTimeText{this, "_totalTimeText"};
    Wired<Label> _nextTimeText{this, "_nextTimeText"};
    // The second takes back what the first has asked for.
    Wired<Button> _finishMixButton{this, "_finishMixButton"};
    Wired<Button> _restartMixButton{this, "_restartMixButton"};
    Wired<Node> _getRewardObject{this, "_getRewardObject"};
    Wired<Toggle> _useMiddleSectionToggle{this, "_useMiddleSectionToggle"};

    std::optional<AudioPlayer> _sePlayer;
    std::optional<LiveAcbContainer> _seAcb;
    Ref<DJButtonConfig> _effect;

    Chart _currentChart;
    // Begun when the song is chosen, so that a slow download holds no mix up.
    Task<Chart> _nextChart;
    // After it nobody asks on for a song that does not come, for a live with the same one would wait for that.
    CancelSource _endOfPlay;
    const MusicMixMaster* _currentMusic = nullptr;
    const MusicMixMaster* _nextMusic = nullptr;
    float _mixBeginTime = 0;
    // The next song, and whether there is one, are still open.
    bool _availableMusicChange = true;
    std::set<int> _usedMusicIds;
    // The play's time at the current song's beginning.
    float _playedTime = 0;
    bool _isFinishing = false;
    bool _isFinished = false;
    bool _rewardAvailable = false;
    // What is still to come of a set list.
    std::optional<std::deque<const MusicMixMaster*>> _setlistMusics;

    Subject<> _onClickDisc;
    Subject<std::pair<int, ChartCommonData>> _onFinishMix;
    Subject<> _onFinish;
};
