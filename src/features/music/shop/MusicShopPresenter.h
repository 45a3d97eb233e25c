#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/music/select/MusicPreview.h"

class MusicShopListView;
class MusicShopModel;

// The record shop: songs are heard, wished for, and bought with medals, for the player or as a gift.
class MusicShopPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // With another player's id, all that is got here is a gift for that player.
    Task<> InitializeAsync(std::int64_t userId);
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

protected:
    std::string BackgroundTexturePath() const override { return "ondemand/background/bg_music_shop.jpg"; }

private:
    Task<> PreviewAsync(const MusicMaster* music);
    void MarkPreview(int musicId);
    Task<> ToggleWishAsync(const MusicMaster* music);
    Task<> OpenSongAsync(const MusicMaster* music);

    Wired<MusicShopListView> _listView{this, "_listView"};
    std::shared_ptr<MusicShopModel> _model;
    std::int64_t _userId = 0;
    MusicPreview _preview;
};
