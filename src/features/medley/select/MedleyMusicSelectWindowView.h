#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"
#include "features/music/select/MusicSelectWindowBase.h"

class MedleyMusicSelectCell;
class MixTestSoundManager;
struct MusicMaster;
class MusicSelectModule;
class Swapper;

// The panel beside the song list. It has the slots of a medley, which the player fills with songs.
class MedleyMusicSelectWindowView : public MusicSelectWindowBase {
public:
    // One entry for each slot, in the order in which the songs are played. Null if the slot is empty.
    using Musics = std::vector<const MusicMaster*>;

    // Call this once. The panel writes the player's choice into `musics`.
    void Initialize(std::shared_ptr<Musics> musics, Ref<MusicSelectModule> musicSelect);
    // Emits the ids of the songs when the player confirms the medley. That is only possible when no slot is empty.
    const Stream<std::vector<int>>& OnDecide() const { return _onDecide; }

    void OnSelectChart(ChartItem chart) override;
    bool IsMedley() const override { return true; }

private:
    void UpdateViews();
    void PressSlot(std::size_t slot);
    // Fills the empty slots with some of the candidates, and finds the best order for all songs (see
    // SongListGenerator). The player is asked before anything changes.
    Task<> InvokeAutoSwapAsync(Musics candidates);
    // Returns the songs that the player owns, without those that the filter of the song list hides.
    Musics Candidates() const;

    Task<> ShowMixTestButtons();
    Task<> TestMixAsync(std::size_t slot);

    Wired<MedleyMusicSelectCell[]> _cells{this, "_cells"};
    Wired<Node> _mixTestContainer{this, "_mixTestContainer"};
    Wired<Button[]> _mixTestButtons{this, "_mixTestButtons"}; // one button between each slot and the next
    Wired<Swapper> _swapper{this, "_swapper"};
    Wired<Button> _decideButton{this, "_decideButton"};
    Wired<Button> _autoSwapButton{this, "_autoSwapButton"};
    Wired<MixTestSoundManager> _soundManager{this, "_soundManager"};

    std::shared_ptr<Musics> _musics;
    Ref<MusicSelectModule> _musicSelect;
    const MusicMaster* _lastSelectMusic = nullptr;
    bool _isFilterOpening = false;
    Subject<std::vector<int>> _onDecide;
};
