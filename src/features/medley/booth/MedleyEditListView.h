#pragma once

#include "engine/widgets/Button.h"
#include "features/medley/DJBoothModel.h"
#include "framework/list/VerticalGridListManager.h"

class InputField;
class MedleyIconGrid;

// What all rows of a MedleyEditListPopup have in common: the state of the popup, and the functions that their buttons
// call.
struct MedleyEditListState {
    using Setlist = DJBoothModel::Setlist;
    using Action = std::function<Task<>(Setlist)>;

    bool IsSavePopup = false; // whether the popup has been opened to save a medley
    bool IsSwapMode = false;
    Setlist SelectedSetlist; // the first of the two set lists that are to change places; null until it is chosen
    int OpenMedlaysCount = 0;

    Action Clear;
    Action Edit;
    Action Open; // opens the set list to visitors, or closes it again
    Action Save;
    Action Play;
    std::function<Task<bool>(Setlist, std::string title)> Rename;
    std::function<void(Setlist, Ref<Rect> row)> SelectForSwap;
};
using MedleyEditListContext = std::shared_ptr<MedleyEditListState>;

class MedleyEditListCell : public ListItemViewBase<DJBoothModel::Setlist, MedleyEditListContext> {
public:
    void UpdateData(const DJBoothModel::Setlist& medley) override;

protected:
    void OnWake() override;

private:
    void UpdateButtons();

    Wired<InputField> _title{this, "_title"};
    Wired<MedleyIconGrid> _medleyIcon{this, "_medleyIcon"};
    Wired<Button> _clearButton{this, "_clearButton"};
    Wired<Button> _editButton{this, "_editButton"};
    Wired<Button> _openButton{this, "_openButton"};
    Wired<Label> _openText{this, "_openText"};
    Wired<Button> _saveButton{this, "_saveButton"};
    Wired<Button> _playButton{this, "_playButton"};
    Wired<Button> _swapCoverButton{this, "_swapCoverButton"};
    Wired<Node> _openMark{this, "_openMark"};
    Wired<Node> _selectedFrame{this, "_selectedFrame"};
    DJBoothModel::Setlist _medley;
};

class MedleyEditListView
    : public VerticalGridListManager<MedleyEditListCell, DJBoothModel::Setlist, MedleyEditListContext> {};
