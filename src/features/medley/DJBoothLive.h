#pragma once

#include "live/start/LiveKind.h"

struct DJBoothModel;

// A set list of a DJ booth, played in the club of its owner.
class DJBoothLive : public LiveKind {
public:
    // The owner and the set list, as the server is told.
    Shared::Services::DJBoothLiveData DJBoothData;
    std::shared_ptr<Shared::Objects::UserProfile> DJBoothOwnerProfile;
    CardList ClubCards;
    bool IsSharedSetList = false;
    bool IsDirectOtherMedley = false; // started straight from another player's club
    bool IsEditingMedley = false;

    DJBoothLive& SetDJBoothData(const DJBoothModel& model, std::string setTitle, bool isSharedSetList);

    MusicInfo GetMusicInfo(const LiveStartInfo& start) const override;
    void Complete(Shared::Services::LiveStartRequest& request) const override { request.DJBoothData = DJBoothData; }
    void Complete(Shared::Services::LiveFinishRequest& request) const override
    {
        request.IsSharedSetList = IsSharedSetList;
    }
    Shared::Objects::Club GetClub() const override { return _club; }
    Type BackSceneType() const override;
    // The booth owner's club, if the live was started straight from there.
    Task<bool> GoToOthersDjBoothOndemand() override;

private:
    Shared::Objects::Club _club;
};
