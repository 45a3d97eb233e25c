#include "features/multi/picks/MultiMusicRoulettePresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "assets/sound/SoundPlayer.h"
#include "features/multi/MultiTicker.h"
#include "features/multi/connection/MadeUpRoom.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/multi/picks/MultiDifficultySelectPresenter.h"
#include "features/multi/picks/MultiMusicRouletteCell.h"
#include "features/multi/picks/RouletteWalk.h"
#include "features/music/RandomSongs.h"
#include "features/stamps/StampModule.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "master/live/MultiRoomMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/DateTimeHelper.h"

using Orvel::Extensions::RandomOrDefault;

REGISTER_COMPONENT(MultiMusicRoulettePresenter, MultiModuleBase);

Task<> MultiMusicRoulettePresenter::InitializeAsync(MusicInfos musicInfos, Date deadline)
{
    _musicInfos = std::move(musicInfos);
    _deadline = deadline;
    const auto& users = _holder->Users();
    _results.resize(std::min(users.size(), _cells.size()));
    _titleHeaderModule->UpdateData(_holder->Master()->Name, CommonTextType::MusicSelect);

    for (std::size_t index = 0; index < _cells.size(); ++index) {
        if (index < users.size())
            _cells[index]->SetUserData(static_cast<int>(index), users[index]);
        else
            _cells[index]->SetActive(false);
    }
    OfferStamps(StampModule::AreasOf(_cells));

    _decideMusic = MusicMaster::Get(_musicInfos.at(0).MusicId);
    if (const auto* user = _holder->GetUser(_musicInfos[0].UserId))
        _resultCell->SetUserData(_holder->GetUserIndex(user->Id), *user);
    _resultCell->SetMusicData(_decideMusic->Id, false);
    // The members have picked their songs before this screen opened. OnSelectMusic repeats these picks for the new
    // subscriber, and FrameBatch() passes them on all at once.
    _holder->Receiver().OnSelectMusic.FrameBatch().Subscribe(this, [this](const auto& picks) { ShowPicks(picks); });
    // If the key of the song cannot be fetched, the song is not played on this screen. The live asks for the key again.
    if (const auto key = co_await Outcome(_decideMusic->GetEncryptKeyAsync()))
        _decideMusicEncKey = *key;
}

void MultiMusicRoulettePresenter::ShowPicks(const std::vector<std::tuple<std::int64_t, int, bool>>& picks)
{
    for (const auto& [userId, musicId, isDelegation] : picks) {
        const int place = _holder->GetUserIndex(userId);
        if (place < 0 || place >= std::ssize(_results))
            continue;
        _cells[place]->SetMusicData(musicId, isDelegation);
        _results[place] = Pick{musicId, isDelegation};
    }
}

bool MultiMusicRoulettePresenter::IsAllRandom() const
{
    return std::ranges::all_of(_results, [](const auto& pick) { return !pick || pick->IsRandom; });
}

Task<> MultiMusicRoulettePresenter::FinishOpenAsync()
{
    SoundPlayer::BGM().Stop();
    co_await RevealAsync();
    co_await InvokeRouletteAsync();
    for (const Ref<MultiMusicRouletteCell> cell : _cells)
        cell->SetActive(false);
    _resultCell->SetActive(true);
    co_await ShowGuideTickerAsync();

    std::vector<int> musicIds;
    for (const auto& info : _musicInfos)
        musicIds.push_back(info.MusicId);
    GoOnTo<MultiDifficultySelectPresenter>(
        [musicIds, deadline = _deadline](auto screen) { return screen->InitializeAsync(musicIds, deadline); });
}

// Shows which songs take part in the roulette. Members who leave the choice to the others have a random song. The
// random songs take part only if no member has chosen a song: then they are revealed, and otherwise greyed out.
// SetDisableCell() does nothing to a chosen song.
Task<> MultiMusicRoulettePresenter::RevealAsync()
{
    const bool isAllRandom = IsAllRandom();
    std::vector<Task<>> reveals;
    for (std::size_t place = 0; place < _results.size(); ++place) {
        if (isAllRandom && _results[place])
            reveals.push_back(_cells[place]->PlayRevealAnimationAsync());
        else
            _cells[place]->SetDisableCell();
    }
    return WhenAll(std::move(reveals));
}

Task<> MultiMusicRoulettePresenter::InvokeRouletteAsync()
{
    const bool isAllRandom = IsAllRandom();
    std::vector<bool> takesPart;
    for (const auto& pick : _results)
        takesPart.push_back(pick && (isAllRandom || !pick->IsRandom));
    const int decided = _holder->GetUserIndex(_musicInfos[0].UserId);

    RouletteWalk walk(takesPart, decided);
    while (const auto step = walk.Next()) {
        SoundPlayer::SE().Play(OutgameSE::Select);
        co_await Delay(step->Wait);
        for (std::size_t place = 0; place < _cells.size(); ++place)
            _cells[place]->SetActiveCursor(static_cast<int>(place) == step->Place);
    }
    SoundPlayer::SE().Play(OutgameSE::Start);
    for (const Ref<MultiMusicRouletteCell> cell : _cells)
        cell->SetActiveCursor(false);
    if (decided >= 0)
        co_await _cells[decided]->PlayDecideAnimationAsync();
    constexpr int AfterRoulette = 1;
    if (_decideMusicEncKey)
        SoundPlayer::BGM().Play(_decideMusic->MusicFileName(), AfterRoulette, *_decideMusicEncKey);
}

Task<> MultiMusicRoulettePresenter::ShowGuideTickerAsync()
{
    constexpr float GuideSeconds = 1;
    co_await _guideTicker->ShowAsync();
    co_await Delay(GuideSeconds);
    co_await _guideTicker->HideAsync();
}

namespace {

class MultiMusicRouletteDebugStarter : public DebugStarterBase<MultiMusicRoulettePresenter> {
    Task<> InitializeAsync(Ref<MultiMusicRoulettePresenter> screen) override
    {
        MadeUpRoom::CreateRouletteMock(*screen->Holder());
        const std::int64_t decider = RandomOrDefault(screen->Holder()->Users()).Id;
        return screen->InitializeAsync({{decider, RandomSongs(1).at(0), false}}, DateTimeHelper::Now().AddSeconds(30));
    }
};

} // namespace

REGISTER_COMPONENT(MultiMusicRouletteDebugStarter);
