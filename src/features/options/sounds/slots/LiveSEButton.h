#pragma once

#include "ui/buttons/SingleTouchButton.h"

class LiveSESettingEvaluationView;
struct LiveSEMaster;

// A button that plays a hit sound: a looped sound while the button is held, and any other sound when it is tapped.
class LiveSEButton : public SingleTouchButton {
public:
    void SetData(const LiveSEMaster* master);

protected:
    void PointerDown(const PointerEvent& event) override;
    void PointerUp(const PointerEvent& event) override;
    void PointerExit(const PointerEvent& event) override;
    void OnWake() override;
    void OnInactive() override;

private:
    Task<> PreviewAsync();
    void EndLongLoop();
    // Returns null if the screen has no LiveSESettingEvaluationView. The button then plays nothing.
    Ref<LiveSESettingEvaluationView> EvaluationView();

    // Indexed by LiveSECategory.
    Setting<std::vector<std::shared_ptr<Picture>>> _buttonImages{this, "_buttonImages"};
    Wired<Image> _buttonImage{this, "_buttonImage"};
    Wired<Label> _buttonText{this, "_buttonText"};
    const LiveSEMaster* _master = nullptr;
    Ref<LiveSESettingEvaluationView> _evaluationView;
    bool _isLooping = false;
};
