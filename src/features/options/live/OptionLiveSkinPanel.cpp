#include "features/options/live/OptionLiveSkinPanel.h"

#include "features/options/items/OptionLoopSpinnerItem.h"
#include "features/options/live/OptionLiveSkinPreview.h"
#include "framework/appbase/Option.h"
#include "shared/helpers/CommonValueType.h"

REGISTER_COMPONENT(OptionLiveSkinPanel, OptionPanelBase);

Task<> OptionLiveSkinPanel::InitializeAsync()
{
    using enum CommonValueType;
    const Option& option = Option::Current();
    _noteType->Initialize(option.NotesDesignType, CommonValueTypeExtensions::GetValue(LiveNoteDesignCount));
    _sliderLineType->Initialize(option.SliderLineType, CommonValueTypeExtensions::GetValue(LiveSliderLineCount));
    _sliderArrowType->Initialize(option.SliderArrowType, CommonValueTypeExtensions::GetValue(LiveSliderArrowCount));
    _tapEffectType->Initialize(option.TapEffectType, CommonValueTypeExtensions::GetValue(LiveTapEffectCount));
    _comboViewType->Initialize(option.ComboViewType);
    _evaluationViewType->Initialize(option.EvaluationViewType);

    // Each stream emits its current value at once. One of these values is enough to draw the notes for the first time,
    // so the others are skipped.
    Merge(_noteType->OnValueChanged(), _sliderLineType->OnValueChanged().Skip(1),
          _sliderArrowType->OnValueChanged().Skip(1))
        .Subscribe(this, [this] { UpdateNotes(); });
    _notePreview->UpdateEffectAsync(_tapEffectType->Value(), false).Forget();
    _tapEffectType->OnValueChanged().Skip(1).Subscribe(
        this, [this](int type) { _notePreview->UpdateEffectAsync(type, GetNode()->IsActiveInTree()).Forget(); });
    return {};
}

void OptionLiveSkinPanel::UpdateData()
{
    const Option& option = Option::Current();
    _noteType->SetValue(option.NotesDesignType);
    _sliderLineType->SetValue(option.SliderLineType);
    _sliderArrowType->SetValue(option.SliderArrowType);
    _tapEffectType->SetValue(option.TapEffectType);
    _comboViewType->SetValue(std::to_underlying(option.ComboViewType));
    _evaluationViewType->SetValue(std::to_underlying(option.EvaluationViewType));
}

void OptionLiveSkinPanel::Save()
{
    Option& option = Option::Current();
    option.NotesDesignType = _noteType->Value();
    option.SliderLineType = _sliderLineType->Value();
    option.SliderArrowType = _sliderArrowType->Value();
    option.TapEffectType = _tapEffectType->Value();
    option.ComboViewType = ComboViewType(_comboViewType->Value());
    option.EvaluationViewType = EvaluationViewType(_evaluationViewType->Value());
}

void OptionLiveSkinPanel::UpdateNotes()
{
    _notePreview
        ->UpdateNotesAsync(_noteType->Value(), _sliderLineType->Value(), _sliderArrowType->Value(),
                           _previewCanceller.Token())
        .Forget();
}
