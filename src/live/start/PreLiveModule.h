#pragma once

#include "framework/appbase/FadeModuleBase.h"

class EventStockSelectButton;
class VoltageMultiplierSelectButtonView;
struct EventMaster;

namespace Engine {
class Button;
class Image;
class Picture;
} // namespace Engine

struct PreLiveSettings {
    bool UseVoltage = true;
    // The event whose items are spent instead of stamina; null when there is none.
    const EventMaster* StockUseMaster = nullptr;
    bool ForceAssistOff = false;
    bool IsLesson = false;
    bool IsBattle = false;
};

// The corner of the deck screen from which a live is started. It has the buttons for settings and assists, the choice
// of how much stamina to spend, and the start button.
class PreLiveModule : public FadeModuleBase {
public:
    void Initialize(PreLiveSettings settings = {});
    // For the DJ simulator: hides the buttons for settings and assists.
    void InitializeAsDJSimulator();
    void Disable();

    // This module does not react to the start button. The screen that shows the module does, and plays the button's
    // sound.
    Ref<Button> StartButton() const { return _startButton; }
    // The stamina that a start spends. When the player has none left, this is still the amount that was chosen, but the
    // start request must then carry 0. Once the player has agreed to a rehearsal it is 0, even if stamina has come back
    // since.
    int VoltageUseCount() const;
    // How many of the event's items a start spends.
    int BoostUseCount() const;
    // Invoked when the player asks for more stamina. The screen then runs the recovery, and calls UpdateRecovery().
    Event<>& OnRecovery();
    void UpdateRecovery();

    // Asks the player whatever has to be asked before a start, and returns whether to start. Returns false when the
    // player has recovered stamina instead.
    Task<bool> ConfirmStartAsync(bool isMultiLiveNow = false);

protected:
    void Update() override;

private:
    bool IsStockUse() const { return _settings->StockUseMaster || !_settings->UseVoltage; }
    void RenderAssistButton(int statusCode);

    Wired<VoltageMultiplierSelectButtonView> _voltageMultiplierSelect{this, "_voltageMultiplierSelect"};
    Wired<EventStockSelectButton> _eventStockSelect{this, "_eventStockSelect"};
    Wired<Button> _optionButton{this, "_optionButton"};
    Wired<Button> _assistOptionButton{this, "_assistOptionButton"};
    Wired<Image> _assistImage{this, "_assistImage"};
    // Shown when the assist switches match none of the presets.
    Setting<std::shared_ptr<Picture>> _assistCustomSprite{this, "_assistCustomSprite"};
    Wired<Button> _startButton{this, "_startButton"};
    std::optional<PreLiveSettings> _settings;
    std::optional<int> _shownAssistCode;
    bool _isRehearsal = false;
};
