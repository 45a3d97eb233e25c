#pragma once

#include "features/multi/MultiModuleBase.h"
#include "shared/streaminghub/IMultiLiveHub.h"

class MultiMusicRouletteCell;
class MultiTicker;
struct MusicMaster;

// The screen that shows which songs the members have picked. A roulette runs over them, and stops at the one that the
// room has decided on.
class MultiMusicRoulettePresenter : public MultiModuleBase {
public:
    using MusicInfos = Shared::StreamingHub::MultiLivePushes::MusicInfos;

    using MultiModuleBase::InitializeAsync;
    // The first of `musicInfos` is the song that will be played.
    Task<> InitializeAsync(MusicInfos musicInfos, Date deadline);
    // Plays the roulette from beginning to end, and then opens the next screen.
    Task<> FinishOpenAsync() override;

private:
    struct Pick {
        int MusicId = 0;
        bool IsRandom = false;
    };

    void ShowPicks(const std::vector<std::tuple<std::int64_t, int, bool>>& picks);
    bool IsAllRandom() const;
    Task<> RevealAsync();
    Task<> InvokeRouletteAsync();
    Task<> ShowGuideTickerAsync();

    Wired<MultiMusicRouletteCell[]> _cells{this, "_cells"};
    Wired<MultiMusicRouletteCell> _resultCell{this, "_resultCell"};
    Wired<MultiTicker> _guideTicker{this, "_guideTicker"};
    MusicInfos _musicInfos;
    Date _deadline;
    // Indexed by place in the room. An entry is empty if no song has arrived from the member.
    std::vector<std::optional<Pick>> _results;
    const MusicMaster* _decideMusic = nullptr;
    std::optional<std::uint64_t> _decideMusicEncKey;
};
