#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"
#include "features/music/select/MusicSelectWindowBase.h"

class MedleyMusicSelectCell;
class MixTestSoundManager;
struct MusicMaster;
class MusicSelectModule;
class Swapper;

// The panel beside a song list in which a medley is put together, slot by slot.
class MedleyMusicSelectWindowView : public MusicSelectWindowBase {
public:
    // In the order of play; null is an empty slot.
    using Musics = std::vector<const MusicMaster*>;

    // Once. The songs change in place.
    void Initialize(std::shared_ptr<Musics> musics, Ref<MusicSelectModule> musicSelect);
    // The ids of the songs, which fill every slot.
    const Stream<std::vector<int>>& OnDecide() const { return _onDecide; }

    void OnSelectChart(ChartItem chart) override;
    bool IsMedley() const override { return true; }

private:
    void UpdateViews();
    void PressSlot(std::size_t slot);
    // Puts the songs into the best order, and fills empty slots from among these.
    Task<> InvokeAutoSwapAsync(Musics candidates);
    // Songs of the list as it is filtered, which the player has.
    Musics Candidates() const;

    Task<> ShowMixTestButtons();
    Task<> TestMixAsync(std::size_t slot);

    Wired<MedleyMusicSelectCell[]> _cells{this, "_cells"};
    Wired<Node> _mixTestContainer{this, "_mixTestContainer"};
    Wired<Button[]> _mixTestButtons{this, "_mixTestButtons"}; // each between a slot and the next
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
