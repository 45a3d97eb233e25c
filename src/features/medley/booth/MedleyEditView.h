#pragma once

#include "features/club/screen/ClubPresenter.h"
#include "features/medley/DJBoothModel.h"

class InputField;
class MedleyIconGrid;
class SetlistShareView;

namespace Engine {
class Label;
}

// The panel of the DJ booth in a club. Shows the set lists that are open to visitors, one at a time. Everybody can play
// them. The owner can also rename them, share a picture of them outside the game, and open the popup with all set
// lists.
class MedleyEditView : public Component {
public:
    using Booth = std::shared_ptr<DJBoothModel>;

    // Call this once, when the club has been fetched.
    void Initialize(ClubPresenter::Context context, Booth model);
    void ShowTutorialNavigator();

private:
    // Shows one of the set lists that are open to visitors: for -1 the previous one, and for 1 the next. For 0, updates
    // the current set list, or shows the first one if the current set list is no longer open.
    void ShowMedley(int direction);
    Task<> OpenListAsync();
    Task<> ReopenListAsync();
    Task<bool> CanStillUseAsync(DJBoothModel::Setlist setlist);
    Task<> ShareAsync();
    Task<> PlayAsync();

    Wired<Label> _setListIndex{this, "_setListIndex"};
    Wired<Button> _editButton{this, "_editButton"};
    Wired<Button> _shareButton{this, "_shareButton"};
    Wired<Button> _playButton{this, "_playButton"};
    Wired<InputField> _medleyName{this, "_medleyName"};
    Wired<Label> _medleyNameText{this, "_medleyNameText"};
    Wired<Node> _medleyNameTextArea{this, "_medleyNameTextArea"};
    Wired<MedleyIconGrid> _medleyIcon{this, "_medleyIcon"};
    Wired<Button> _leftButton{this, "_leftButton"};
    Wired<Button> _rightButton{this, "_rightButton"};
    Wired<SetlistShareView> _setlistShareView{this, "_setlistShareView"};
    Wired<Node> _multipleHeader{this, "_multipleHeader"};
    Wired<Node> _content{this, "_content"};
    Wired<Node> _emptyMessage{this, "_emptyMessage"};

    ClubPresenter::Context _context;
    Booth _model;
    DJBoothModel::Setlist _currentMedley;
};
