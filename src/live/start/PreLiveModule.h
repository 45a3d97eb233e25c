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
    // The event whose items are spent instead of stamina. Null when the live costs no items.
    const EventMaster* StockUseMaster = nullptr;
    bool ForceAssistOff = false;
    bool IsLesson = false;
    bool IsBattle = false;
};

// The part of the deck screen from which a live is started. It has buttons for settings and assists, the choice of how
// much stamina to spend, and the start button.
class PreLiveModule : public FadeModuleBase {
public:
    void Initialize(PreLiveSettings settings = {});
    // For the DJ simulator: hides the buttons for settings and assists.
    void InitializeAsDJSimulator();
    void Disable();

    // The start button. This module does not handle its clicks. The screen that uses the module handles them.
    Ref<Button> StartButton() const { return _startButton; }
    // The stamina that the start spends: the chosen amount, or what is left if that is less. 0 after the player has
    // agreed to a rehearsal. If no stamina at all is left, this may still be the chosen amount. So the caller must
    // check for this case, and send 0 to the server.
    int VoltageUseCount() const;
    // The number of event items that a start spends.
    int BoostUseCount() const;
    // Invoked when the player asks for more stamina. The screen must then offer a recovery, and call UpdateRecovery()
    // afterwards.
    Event<>& OnRecovery();
    void UpdateRecovery();

    // Asks the questions that are necessary before a start, such as whether to play a rehearsal. Returns whether the
    // live should start. Returns false when the player has recovered stamina instead.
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
