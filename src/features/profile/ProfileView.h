#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/objects/UserProfile.h"
#include "ui/cards/CardIcon.h"

class HonorIcon;

// A player in one row. A layout has the parts that it wants; those for what players type must be of the style `typed`.
class ProfileView : public Component {
public:
    void SetData(const Shared::Objects::UserProfile& profile,
                 CardIcon::Settings iconSettings = {.ShowParameter = false, .ShowDetailOnHold = false});
    // The id and the rating alone, each absent when its owner keeps it private.
    void ShowFigures(const Shared::Objects::UserProfile& profile);
    // The player leaves for the profile's screen: time to close the dialog that the row lies in.
    Event<>& OnLoadUserProfileClick() { return _onLoadUserProfileClick; }

protected:
    void OnWake() override;

private:
    Wired<CardIcon> _mainCardIcon{this, "_mainCardIcon", Optional};
    Wired<HonorIcon[]> _honorIcons{this, "_honorIcons", Optional};
    Wired<Label> _nameText{this, "_nameText", Optional};
    Wired<Label> _levelText{this, "_levelText", Optional};
    Wired<Label> _ratingText{this, "_ratingText", Optional};
    Wired<Node> _ratingPrivateSettingObj{this, "_ratingPrivateSettingObj", Optional};
    Wired<Label> _commentText{this, "_commentText", Optional};
    Wired<Label> _playerIdText{this, "_playerIdText", Optional};
    Wired<Button> _infoButton{this, "_infoButton", Optional};
    Event<> _onLoadUserProfileClick;
    std::int64_t _userId = 0;
};
