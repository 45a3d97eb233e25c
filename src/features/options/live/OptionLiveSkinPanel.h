#pragma once

#include "features/options/OptionPanelBase.h"
#include "framework/AutoCancellationTokenSource.h"

class OptionLiveSkinPreview;
class OptionLoopSpinnerItem;

// The page for the look of notes and of hits, and for the places of the combo and the judgements.
class OptionLiveSkinPanel : public OptionPanelBase {
public:
    Task<> InitializeAsync() override;
    void UpdateData() override;
    void Save() override;

private:
    void UpdateNotes();

    Wired<OptionLoopSpinnerItem> _noteType{this, "_noteType"};
    Wired<OptionLoopSpinnerItem> _tapEffectType{this, "_tapEffectType"};
    Wired<OptionLiveSkinPreview> _notePreview{this, "_notePreview"};
    Wired<OptionLoopSpinnerItem> _sliderLineType{this, "_sliderLineType"};
    Wired<OptionLoopSpinnerItem> _sliderArrowType{this, "_sliderArrowType"};
    Wired<OptionLoopSpinnerItem> _comboViewType{this, "_comboViewType"};
    Wired<OptionLoopSpinnerItem> _evaluationViewType{this, "_evaluationViewType"};
    Orvel::AutoCancellationTokenSource _previewCanceller;
};
