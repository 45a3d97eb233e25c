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
    // The event whose stock is spent in place of stamina.
    const EventMaster* StockUseMaster = nullptr;
    bool ForceAssistOff = false;
    bool IsLesson = false;
    bool IsBattle = false;
};

// The corner of a deck's screen from which the live starts: settings, assists, the stamina to spend, and the button.
class PreLiveModule : public FadeModuleBase {
public:
    void Initialize(PreLiveSettings settings = {});
    // Without settings and assists.
    void InitializeAsDJSimulator();
    void Disable();

    // The screen gives it its sound and its effect.
    Ref<Button> StartButton() const { return _startButton; }
    // With an empty battery this is still what the player has chosen; the start request must then carry 0. That is
    // what a rehearsal costs, also when stamina has come back since the player agreed to it.
    int VoltageUseCount() const;
    // Of the event's stock.
    int BoostUseCount() const;
    // The player asks for stamina. The screen runs the recovery, and then calls UpdateRecovery.
    Event<>& OnRecovery();
    void UpdateRecovery();

    // Asks what must be asked before a start, and tells whether to start. After a recovery it does not.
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
    // For switches that match no preset.
    Setting<std::shared_ptr<Picture>> _assistCustomSprite{this, "_assistCustomSprite"};
    Wired<Button> _startButton{this, "_startButton"};
    std::optional<PreLiveSettings> _settings;
    std::optional<int> _shownAssistCode;
    bool _isRehearsal = false;
};
