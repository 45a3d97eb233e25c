#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "shared/objects/UserProfile.h"
#include "ui/cards/CardIcon.h"

class HonorIcon;

// Shows a player's profile, such as the name, rank and honours. All parts are optional in the layout. Texts that
// players have typed need the style `typed` there, so that tags in them are not interpreted.
class ProfileView : public Component {
public:
    void SetData(const Shared::Objects::UserProfile& profile,
                 CardIcon::Settings iconSettings = {.ShowParameter = false, .ShowDetailOnHold = false});
    // Updates only the player's id and rating. If the player keeps one of them private, the profile does not contain
    // it, and a notice takes its place.
    void ShowFigures(const Shared::Objects::UserProfile& profile);
    // Called when the player presses the button that leads to this profile's screen, just before that screen opens. A
    // popup that contains this view has to close itself then.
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
