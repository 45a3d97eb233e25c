#include "features/djsimulator/DJSimulatorSoundManager.h"

#include "assets/downloads/RevisionManager.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Log.h"
#include "core/Numbers.h"
#include "core/Random.h"
#include "engine/app/Screen.h"
#include "engine/audio/CueSheets.h"
#include "engine/services/Toast.h"
#include "engine/widgets/Toggle.h"
#include "features/djsimulator/DJButtonConfig.h"
#include "features/djsimulator/DJSimulatorCharacterManager.h"
#include "features/djsimulator/DJSimulatorDisc.h"
#include "features/djsimulator/DJSimulatorSaveData.h"
#include "framework/appbase/Option.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "live/sound/DJTransitionBuilder.h"
#include "master/music/ChartMaster.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "shared/Player.h"
#include "shared/consts/Consts.h"
#include "shared/logic/SongListGenerator.h"

using Shared::Consts::LiveConsts;
using Shared::Objects::ChartData;

// Updated before all components that read the song's time from this class.
REGISTER_COMPONENT(DJSimulatorSoundManager, SoundManagerBase).Order(-100);

namespace {

// Loads a song and its timings. The timings come from the files of the song's easiest chart. To find these files, only
// the chart's id is needed, so this also works if the tables do not contain the chart.
Task<std::shared_ptr<ChartData>> LoadChartAsync(const MusicMaster* music, CancelToken endOfPlay)
{
    ChartMaster easiest;
    easiest.Id = music->Id * 10 + 1;
    easiest.MusicPrimaryKey = music->Id;
    easiest.Difficulty = ChartDifficulty::Easy;
    // The player may pick a song that was never played on this device, so it may have to be downloaded first.
    co_await RevisionManager::Instance()->DownloadAsync(CueSheets::RelativePathOf(music->MusicFileName()),
                                                        {.StopRetrying = endOfPlay});
    co_return co_await ChartData::LoadAsync(&easiest);
}

} // namespace

std::string DJSimulatorSoundManager::TimeText(float seconds)
{
    const int hundredths = Truncate(std::max(0.0f, seconds) * 100);
    return fmt::format("{:02}:{:02}.{:02}", hundredths / 6000, hundredths / 100 % 60, hundredths % 100);
}

void DJSimulatorSoundManager::Initialize()
{
    SoundManagerBase::Initialize();
    _sePlayer.emplace();
    _seAcb.emplace("se/DJSimulatorSE");
    Screen::SetKeepAwake(true);

    OnPress(this, _finishMixButton, [this] { return FinishAfterThisAsync(); });
    OnPress(this, _restartMixButton, [this] {
        if (_availableMusicChange && _nextMusic)
            ShowFinishing(false);
    });
    OnChangingMusic.Subscribe(this, [this] { _nextDisc->SetPlaying(true); });
    for (const Ref<DJSimulatorDisc> disc : std::initializer_list<Ref<DJSimulatorDisc>>{_currentDisc, _nextDisc}) {
        disc->ShowMusic(nullptr);
        disc->OnScratch().Subscribe(this, [this] { Scratch(); });
        disc->OnClick().Add(this, [this] { _onClickDisc.Emit(); });
    }

    _useMiddleSectionToggle->SetSilently(DJSimulatorSaveData::Current().MixSection == ChartSectionType::Middle);
    SoundExtensions::AddSE(_useMiddleSectionToggle->OnChanged, OutgameSE::Select).Add(this, [this](bool isOn) {
        DJSimulatorSaveData::Current().MixSection = isOn ? ChartSectionType::Middle : ChartSectionType::DJSimulator;
        if (_nextMusic)
            SetNextMusicAsync(_nextMusic->Music(), Jacket::Hidden).Forget();
    });
}

void DJSimulatorSoundManager::OnDestroy()
{
    Screen::SetKeepAwake(false);
    _endOfPlay.Cancel();
}

void DJSimulatorSoundManager::PlaySE(std::string_view name, LiveSECategory category)
{
    _sePlayer->SetCue(_seAcb->Item(category), name);
    _sePlayer->Start();
}

void DJSimulatorSoundManager::Scratch()
{
    PlaySE("Perfect", LiveSECategory::Scratch);
    _characterManager->PlayTap();
}

Task<> DJSimulatorSoundManager::SetNextMusicAsync(const MusicMaster* music, Jacket jacket)
{
    const MusicMixMaster* mix = MusicMixMaster::GetOrDefault({music->Id, DJSimulatorSaveData::Current().MixSection});
    return mix ? SetNextMusicAsync(mix, jacket) : Task<>();
}

Task<> DJSimulatorSoundManager::SetNextMusicAsync(const MusicMixMaster* mix, Jacket jacket)
{
    if (!_availableMusicChange)
        return {};
    _nextMusic = mix;
    _nextChart = LoadChartAsync(mix->Music(), _endOfPlay.Token());
    // Jacket::Shown means that the player or the set list has chosen this song. So it must be played, even if the play
    // was about to end after the current song.
    if (jacket == Jacket::Shown) {
        ShowFinishing(false);
        _nextDisc->ShowMusic(mix->Music());
    }
    return _currentMusic ? Task<>() : StartFirstAsync();
}

Task<> DJSimulatorSoundManager::StartFirstAsync()
{
    SetMusicChange(false);
    const Chart chart = co_await LoadNextAsync();
    SoundPlayer::BGM().Stop();
    _bgmPlayer->SetCue(chart->Acb, 0);
    _nextDisc->SetPlaying(true);
    if (_nextMusic->Section == ChartSectionType::DJSimulator) {
        StartAt(0);
    } else {
        _playedTime = -_nextMusic->FadeStartTime();
        co_await FadeInAsync(*_nextMusic);
    }
    BecomeCurrent(chart);
}

// Waits until the next song has been loaded. This can fail, for example because the disk is full. A set list then skips
// the song. Without a set list, the play ends after the current song.
auto DJSimulatorSoundManager::LoadNextAsync() -> Task<Chart>
{
    const auto chart = co_await Outcome(_nextChart);
    if (!chart) {
        SetMusicChange(true);
        _nextMusic = nullptr;
        _nextDisc->ShowMusic(nullptr);
        Toast::Get().Show("這首歌現在無法播放。");
        if (_setlistMusics)
            SetNextMusicFromSetlist();
        Log::Report(chart.Error());
        co_await CancelHere();
    }
    co_return *chart;
}

void DJSimulatorSoundManager::BecomeCurrent(Chart chart)
{
    std::swap<Ref<DJSimulatorDisc>>(_currentDisc, _nextDisc);
    _currentChart = std::move(chart);
    _nextChart = {};
    _currentMusic = std::exchange(_nextMusic, nullptr);
    SetMeasureTimeList(_currentChart->BarLineList);
    Time = 0;
    FollowMusic();
    _mixBeginTime = DJTransitionBuilder::GetFastestMixBeginTime(*_currentMusic) - PreparationSeconds;
    SetMusicChange(true);

    _onFinishMix.Emit({_currentMusic->MusicPrimaryKey, _currentChart->CommonData.value_or(ChartCommonData())});
    if (_setlistMusics)
        SetNextMusicFromSetlist();
    else
        ChooseNext();
}

void DJSimulatorSoundManager::PlaySetlist(const DJSimulatorSetlistMaster* setlist)
{
    _currentDisc->SetShowButton(false);
    _nextDisc->SetShowButton(false);
    _setlistMusics.emplace();
    for (const DJSimulatorSetlistMusicMaster* entry : setlist->GetMusics())
        _setlistMusics->push_back(MusicMixMaster::Get({entry->MusicPrimaryKey, entry->Section}));
    SetNextMusicFromSetlist();
}

void DJSimulatorSoundManager::SetNextMusicFromSetlist()
{
    if (_setlistMusics->empty())
        return ShowFinishing(true);
    const MusicMixMaster* next = _setlistMusics->front();
    _setlistMusics->pop_front();
    SetNextMusicAsync(next, Jacket::Shown).Forget();
}

// Chooses the next song, if possible one that fits the current one. A song is repeated only when all others have been
// played. If there is no other song, the play ends after the current one.
void DJSimulatorSoundManager::ChooseNext()
{
    _usedMusicIds.insert(_currentMusic->MusicPrimaryKey);
    std::vector<const MusicMixMaster*> candidates = Candidates();
    if (candidates.empty()) {
        _usedMusicIds = {_currentMusic->MusicPrimaryKey};
        candidates = Candidates();
    }
    if (candidates.empty())
        return ShowFinishing(true);

    Random::Shared().Shuffle(candidates);
    candidates.resize(std::min<std::size_t>(candidates.size(), CandidateCount));
    const auto rating = [this](const MusicMixMaster* next) {
        return SongListGenerator::CalcRating(*_currentMusic, *next);
    };
    SetNextMusicAsync(*std::ranges::max_element(candidates, {}, rating), Jacket::Hidden).Forget();
}

std::vector<const MusicMixMaster*> DJSimulatorSoundManager::Candidates() const
{
    const ChartSectionType section = DJSimulatorSaveData::Current().MixSection;
    const bool isFairUseOnly = Option::Current().IsShowOnlyFairUseMusic;
    return MusicMixMaster::Where([&](const MusicMixMaster* mix) {
        if (mix->Section != section || _usedMusicIds.contains(mix->MusicPrimaryKey))
            return false;
        const MusicMaster* music = mix->Music();
        return Player::IsOwnedMusic(music) && music->IsValidTerm() && !music->IsHidden
               && (music->CanFairUse || !isFairUseOnly);
    });
}

Task<> DJSimulatorSoundManager::BeginMixAsync()
{
    SetMusicChange(false);
    if (_isFinishing || !_nextMusic)
        co_return;
    _nextDisc->ShowMusic(_nextMusic->Music());
    const Chart chart = co_await LoadNextAsync();
    co_await MixAsync(chart->Acb, DJTransitionBuilder::Create(*_currentMusic, *_nextMusic));

    _currentDisc->ShowMusic(nullptr);
    _currentDisc->SetPlaying(false);
    // While the current song is at its EndTime, the next song is at its StartTime. `_playedTime` grows by the
    // difference, so that TotalTime() does not jump when the next song becomes the current one.
    _playedTime += _currentMusic->EndTime - _nextMusic->StartTime;
    BecomeCurrent(chart);
}

// Ends the play after the current song. If that is too early for the reward, the player is asked first.
Task<> DJSimulatorSoundManager::FinishAfterThisAsync()
{
    if (!_currentMusic)
        co_return;
    const bool isTooSoon = _playedTime + _currentMusic->EndTime < LiveConsts::DJSimulatorMinimumSeconds;
    if (!_isFinishing && isTooSoon
        && !(co_await Popup().ShowOkCancelPopupAsync(CommonTextType::DJSimulatorStopConfirm)
             && co_await Popup::ConfirmLiveRetireAsync()))
        co_return;
    if (_availableMusicChange)
        ShowFinishing(true);
}

void DJSimulatorSoundManager::ShowFinishing(bool isFinishing)
{
    _isFinishing = isFinishing;
    _nextDisc->ToggleFinishing(isFinishing);
    // Despite its name, this button does not restart a song: it lets the play go on with the next one.
    _restartMixButton->SetActive(isFinishing && _nextMusic);
    SetMusicChange(_availableMusicChange);
}

// Sets whether the player can still change the next song, or end the play after the current one. If not, the buttons
// that end the play or let it go on are disabled.
void DJSimulatorSoundManager::SetMusicChange(bool isAvailable)
{
    _availableMusicChange = isAvailable;
    _finishMixButton->SetInteractable(isAvailable && !_isFinishing);
    _restartMixButton->SetInteractable(isAvailable);
}

void DJSimulatorSoundManager::Update()
{
    if (!_sePlayer)
        return;
    SoundManagerBase::Update();
    FollowMusic();
    UpdateMeasurePosition(Time);
    UpdateEffect(_effect ? EffectData{_effect->EffectType, _effect->EffectParameter} : EffectData());

    if (_currentMusic && _availableMusicChange && Time > _mixBeginTime)
        BeginMixAsync().Forget();
    ShowTimes();

    const bool isLastSong = _isFinishing || !_nextMusic;
    if (_currentMusic && isLastSong && _playback.IsFinished() && !std::exchange(_isFinished, true))
        _onFinish.Emit();
}

void DJSimulatorSoundManager::FollowMusic()
{
    if (const auto heardMs = HeardMs())
        Time = std::max(Time, static_cast<float>(*heardMs * 0.001));
}

void DJSimulatorSoundManager::ShowTimes()
{
    _totalTimeText->SetText(TimeText(TotalTime()));
    _nextTimeText->SetText(_currentMusic && !_isFinishing ? TimeText(_currentMusic->EndTime - Time) : "-");
    if (!_rewardAvailable && TotalTime() >= LiveConsts::DJSimulatorMinimumSeconds) {
        _rewardAvailable = true;
        _getRewardObject->SetActive(true);
    }
}
