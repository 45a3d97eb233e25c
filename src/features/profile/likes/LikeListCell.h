#pragma once

#include "engine/text/Label.h"
#include "shared/services/LikeRecords.h"
#include "ui/lists/SelectableListItemViewBase.h"

class ProfileView;

// One like: the other player, and the date of the like. The context of the list is a function that closes the popup.
// The cell calls this function when the player goes from here to the other player's profile or club.
class LikeListCell : public SelectableListItemViewBase<Shared::Services::Like, std::function<void()>> {
public:
    void UpdateData(const Shared::Services::Like& like) override;

protected:
    void OnWake() override;

private:
    Wired<ProfileView> _profileView{this, "_profileView"};
    Wired<Label> _date{this, "_date"};
    Wired<Button> _visitButton{this, "_visitButton"};
    std::int64_t _userId = 0;
};
