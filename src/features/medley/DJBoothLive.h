#pragma once

#include "live/start/LiveKind.h"

struct DJBoothModel;

// A live with a set list from a DJ booth. It is played in the club of the booth's owner.
class DJBoothLive : public LiveKind {
public:
    // The owner's user id and the title of the set list, as they are sent to the server.
    Shared::Services::DJBoothLiveData DJBoothData;
    std::shared_ptr<Shared::Objects::UserProfile> DJBoothOwnerProfile;
    CardList ClubCards;
    bool IsSharedSetList = false;
    bool IsDirectOtherMedley = false; // started without visiting the other player's club first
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
    // If IsDirectOtherMedley is set, opens the club of the booth's owner. Returns whether the screen has changed, which
    // is also the case when an error has led to the title screen. If IsDirectOtherMedley is not set, does nothing and
    // returns false.
    Task<bool> GoToOthersDjBoothOndemand() override;

private:
    Shared::Objects::Club _club;
};
