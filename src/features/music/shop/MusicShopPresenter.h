#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/music/select/MusicPreview.h"

class MusicShopListView;
class MusicShopModel;

// The music shop. The player can listen to songs, put them on the wish list, and buy them with medals, for themselves
// or as a gift.
class MusicShopPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // With the id of another player, all songs that are bought here are gifts for that player.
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
