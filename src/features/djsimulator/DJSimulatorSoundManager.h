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

// Plays songs without a break, by mixing each one into the next. The next song comes from a set list, or the player
// picks it. Otherwise one is chosen that fits the current song. This class also measures how long the play lasts, and
// ends it after the current song if the player wishes.
class DJSimulatorSoundManager : public SoundManagerBase {
public:
    // Whether the cover of the next song is shown at once, or only when the transition to this song begins.
    enum class Jacket { Shown, Hidden };

    // The game begins to prepare the transition to the next song this many seconds before the transition can begin.
    static constexpr float PreparationSeconds = 1;
    // How many songs are picked at random as candidates. The candidate that fits best is played next.
    static constexpr int CandidateCount = 20;

    // Returns minutes, seconds and hundredths, such as "03:25.40".
    static std::string TimeText(float seconds);

    void Initialize() override;

    // Sets the next song. DJSimulatorSaveData::MixSection tells which section of the song is played. Does nothing if
    // the song has no such section, or if it is too late to change the next song.
    Task<> SetNextMusicAsync(const MusicMaster* music, Jacket jacket);
    // Plays the set list from its first song. The player cannot pick songs then.
    void PlaySetlist(const DJSimulatorSetlistMaster* setlist);

    void PlaySE(std::string_view name, LiveSECategory category);
    // The pad that is held, and whose effect changes the music. Null when there is none.
    Ref<DJButtonConfig> Effect() const { return _effect; }
    void SetEffect(Ref<DJButtonConfig> effect) { _effect = effect; }

    const Stream<>& OnClickDisc() const { return _onClickDisc; }
    // Emits when the next song has become the current one. The values are the id of this song, and the timings from its
    // chart file.
    const Stream<std::pair<int, ChartCommonData>>& OnFinishMix() const { return _onFinishMix; }
    // Emits once, when the last song has ended.
    const Stream<>& OnFinish() const { return _onFinish; }

    // Seconds since the first song began.
    float TotalTime() const { return std::max(0.0f, Time + _playedTime); }
    // Whether the play has lasted long enough to bring a reward.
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
    // The two discs change roles whenever the next song becomes the current one.
    Wired<DJSimulatorDisc> _currentDisc{this, "_currentDisc"};
    Wired<DJSimulatorDisc> _nextDisc{this, "_nextDisc"};
    Wired<Label> _totalTimeText{this, "_totalTimeText"};
    Wired<Label> _nextTimeText{this, "_nextTimeText"};
    // The first button makes the play end after the current song. If there is a next song, the second one
    // then appears, and undoes this.
    Wired<Button> _finishMixButton{this, "_finishMixButton"};
    Wired<Button> _restartMixButton{this, "_restartMixButton"};
    Wired<Node> _getRewardObject{this, "_getRewardObject"};
    Wired<Toggle> _useMiddleSectionToggle{this, "_useMiddleSectionToggle"};

    std::optional<AudioPlayer> _sePlayer;
    std::optional<LiveAcbContainer> _seAcb;
    Ref<DJButtonConfig> _effect;

    Chart _currentChart;
    // Starts to load as soon as the song is chosen, so that a slow download does not delay the mix.
    Task<Chart> _nextChart;
    // Cancelled when the play ends, so that failed downloads of songs are not tried again. Otherwise a live with the
    // same song would have to wait for these attempts.
    CancelSource _endOfPlay;
    const MusicMixMaster* _currentMusic = nullptr;
    const MusicMixMaster* _nextMusic = nullptr;
    float _mixBeginTime = 0;
    // Whether the player can still change the next song, or end the play after the current one. False while the
    // transition to the next song is being prepared or played.
    bool _availableMusicChange = true;
    std::set<int> _usedMusicIds;
    // The time since the play began is this value plus the time of the current song, in seconds. If the play began in
    // the middle of the current song, this value is negative.
    float _playedTime = 0;
    bool _isFinishing = false;
    bool _isFinished = false;
    bool _rewardAvailable = false;
    // The songs of the set list that are still to come. Without a value when there is no set list.
    std::optional<std::deque<const MusicMixMaster*>> _setlistMusics;

    Subject<> _onClickDisc;
    Subject<std::pair<int, ChartCommonData>> _onFinishMix;
    Subject<> _onFinish;
};
