#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/music/select/MusicPreview.h"

class QuestMapBackgroundObject;
class QuestMapBlockListView;
class QuestMapCarousel;
class QuestMapMissionPanel;
class QuestMapModel;
struct LiveResultData;

namespace Engine {
class Button;
class Image;
class Label;
class TextureImage;
} // namespace Engine

// The screen of a quest map, which players know as a tour. Its blocks lie side by side. Each is one live, for which the
// player is lent a deck.
class QuestMapPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    // The model is kept while the player is away in a live, and is handed over again on the way back.
    Task<> InitializeAsync(std::shared_ptr<QuestMapModel> model);
    // When the player comes back from a live, shows the rewards of the live. If the live has cleared a new block, the
    // small character on the map then jumps on to the next block.
    Task<> FinishOpenAsync() override;

private:
    Task<> LoadMapAsync();
    Task<> ChangeMapAsync(int index);
    void UpdateView();
    void UpdateMissionPanel();
    void UpdateStartButton();
    void PlayMusic();
    Task<> ShowRewardsOfLiveAsync();
    Task<> ProceedAsync();
    Task<> StartAsync();

    Wired<Node> _mapTransform{this, "_mapTransform"};
    Wired<QuestMapBlockListView> _view{this, "_view"};
    Wired<QuestMapMissionPanel> _missionPanel{this, "_missionPanel"};
    Wired<QuestMapCarousel> _carousel{this, "_carousel"};
    Wired<Label> _playableCountText{this, "_playableCountText"};
    Wired<Button> _startButton{this, "_startButton"};
    Wired<Label> _startLockText{this, "_startLockText"};
    Wired<Node> _startLockPanel{this, "_startLockPanel"};
    Wired<TextureImage> _recoveryStockIcon{this, "_recoveryStockIcon"};
    Wired<Label> _recoveryStockValueText{this, "_recoveryStockValueText"};
    Wired<Node> _recoveryPanel{this, "_recoveryPanel"};
    Wired<Node> _closedMessage{this, "_closedMessage"};
    Wired<Node> _openParts{this, "_openParts"};

    std::shared_ptr<QuestMapModel> _model;
    Ref<QuestMapBackgroundObject> _background;
    // the results of the live from which the player has come back; null otherwise
    std::shared_ptr<LiveResultData> _finishedLive;
    MusicPreview _preview;
};
