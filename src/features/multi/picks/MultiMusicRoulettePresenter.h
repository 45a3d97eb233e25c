#pragma once

#include "features/multi/MultiModuleBase.h"
#include "shared/streaminghub/IMultiLiveHub.h"

class MultiMusicRouletteCell;
class MultiTicker;
struct MusicMaster;

// Shows what the members have picked, and how the room comes to the song that it has decided on.
class MultiMusicRoulettePresenter : public MultiModuleBase {
public:
    using MusicInfos = Shared::StreamingHub::MultiLivePushes::MusicInfos;

    using MultiModuleBase::InitializeAsync;
    // The first is the song that is played.
    Task<> InitializeAsync(MusicInfos musicInfos, Date deadline);
    // The whole show.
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
    std::vector<std::optional<Pick>> _results; // by place
    const MusicMaster* _decideMusic = nullptr;
    std::optional<std::uint64_t> _decideMusicEncKey;
};
