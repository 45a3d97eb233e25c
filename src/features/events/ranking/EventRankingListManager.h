#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/list/VerticalGridListManager.h"
#include "shared/objects/UserProfile.h"

class ProfileView;

// A row of a ranking. OverwriteRankText is shown instead of the rank, and OverwritePointText instead of the points,
// unless they are empty.
struct EventRankingData {
    std::string OverwriteRankText;
    int Rank = 0;
    std::shared_ptr<Shared::Objects::UserProfile> UserProfile;
    std::string PointTypeName;
    std::string PointTypeIconPath;
    std::string OverwritePointText;
    int Point = 0;

    bool IsMyself() const;
};

class EventRankingListCell : public ListItemViewBase<EventRankingData> {
public:
    void UpdateData(const EventRankingData& data) override;

    // Long numbers are written smaller.
    static int GetRankFontSize(int rank);

private:
    void ShowRank(const EventRankingData& data);

    Wired<Label> _rank{this, "_rank"};
    Wired<Label> _overwriteRankText{this, "_overwriteRankText"};
    Wired<Image> _topRankImage{this, "_topRankImage"};
    // The first picture is for rank 1.
    Setting<std::vector<std::shared_ptr<Picture>>> _topRankSprites{this, "_topRankSprites"};
    Wired<ProfileView> _profileView{this, "_profileView"};
    Wired<Label> _eventPoints{this, "_eventPoints"};
    Wired<Node> _isMyselfObject{this, "_isMyselfObject"};
    Wired<TextureImage> _pointTypeIcon{this, "_pointTypeIcon"};
    Wired<Label> _pointTypeName{this, "_pointTypeName"};
};

class EventRankingListManager : public VerticalGridListManager<EventRankingListCell, EventRankingData> {
public:
    // Does nothing when the player is not among the rows.
    void ScrollToMySelf();
};
