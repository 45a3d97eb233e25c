#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/streaminghub/MultiLiveRecords.h"

class ClearRankIcon;

// One member of a room after the live: name, score, and a button that sends a friend request.
class LiveResultMultiViewCell : public Component {
public:
    // Call it only once.
    void SetData(const Shared::Objects::RoomUser& user, int score, Shared::Objects::ClearRank clearRank, Color color,
                 Shared::Services::LiveFriendStatus friendStatus);
    // Marks a member who has left the room before the end of the live.
    void SetLeft() { _leftMark->SetActive(true); }
    // Shows the member's place in a battle. `place` is 0 for the winner.
    void RenderRank(int place);

private:
    void ShowFriendStatus();
    Task<> RequestAsync(std::int64_t userId, std::string name);

    Wired<Graphic> _nameBar{this, "_nameBar"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _score{this, "_score"};
    Wired<ClearRankIcon> _clearRankIcon{this, "_clearRankIcon"};
    Wired<Graphic> _leftMark{this, "_leftMark"};
    Wired<Graphic> _rankIcon{this, "_rankIcon"};
    Wired<Label> _rankText{this, "_rankText"};
    Setting<std::vector<Color>> _rankColors{this, "_rankColors"};
    Wired<Button> _friendRequestButton{this, "_friendRequestButton"};
    Wired<Image> _friendStatusIcon{this, "_friendStatusIcon"};
    // One picture for each FriendStatus, the type of `_friendStatus.Status`.
    Setting<std::vector<std::shared_ptr<Picture>>> _friendStatusSprites{this, "_friendStatusSprites"};
    Shared::Services::LiveFriendStatus _friendStatus;
};
