#pragma once

#include "ui/buttons/SingleTouchButton.h"

class LiveSESettingEvaluationView;
struct LiveSEMaster;

// A hit sound, which it lets the player hear: a loop while it is held, any other when it is tapped.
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
    // Null on a screen without one.
    Ref<LiveSESettingEvaluationView> EvaluationView();

    // By LiveSECategory.
    Setting<std::vector<std::shared_ptr<Picture>>> _buttonImages{this, "_buttonImages"};
    Wired<Image> _buttonImage{this, "_buttonImage"};
    Wired<Label> _buttonText{this, "_buttonText"};
    const LiveSEMaster* _master = nullptr;
    Ref<LiveSESettingEvaluationView> _evaluationView;
    bool _isLooping = false;
};
