#pragma once

#include "engine/streams/Subject.h"
#include "engine/text/Label.h"
#include "features/options/OptionPanelBase.h"

class OptionLoopSpinnerItem;
struct OptionPresetMaster;

// Offers presets, which also change settings on the other pages. A button unfolds detailed settings for lanes, notes
// and judgements, which are rarely needed.
class OptionPresetPanel : public OptionPanelBase {
public:
    static constexpr float DetailToggleDuration = 0.2f;

    Task<> InitializeAsync() override;
    void Save() override {}

    // Emits the index of the preset that is shown, whenever the player presses the button to apply it.
    const Stream<int>& OnApply() const { return _onApply; }
    const OptionPresetMaster* PresetAt(int index) const { return _presets.at(index); }

private:
    Task<> ToggleDetailAsync();
    void ScrollToDetails();

    Wired<Button> _infoButton{this, "_infoButton"};
    Wired<OptionLoopSpinnerItem> _spinner{this, "_spinner"};
    Wired<Label> _name{this, "_name"};
    Wired<Label> _description{this, "_description"};
    Wired<Button> _applyButton{this, "_applyButton"};
    Wired<Button[]> _toggleDetailButtons{this, "_toggleDetailButtons"};
    // When the settings in _detailWindow unfold, _liveTab grows, so that there is room for them on the page.
    Wired<Rect> _liveTab{this, "_liveTab"};
    Wired<Rect> _detailWindow{this, "_detailWindow"};
    Wired<Rect[]> _openIcons{this, "_openIcons"};
    Wired<Label> _detailWindowSwitchText{this, "_detailWindowSwitchText"};
    std::vector<const OptionPresetMaster*> _presets;
    Subject<int> _onApply;
};
