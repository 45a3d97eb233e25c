#pragma once

#include "app/header/HomeNotifications.h"
#include "app/header/StatusHeaderModuleBase.h"
#include "engine/streams/Subject.h"
#include "features/voltage/VoltageRecoveryChoices.h"
#include "framework/PerLogin.h"
#include "ui/gauges/ExpDiffModel.h"

class Gauge;
class VoltageGauge;

namespace Engine {
class Image;
}

// The strip at the top of the standard screens: rank and experience, stamina with its countdown, coins and diamonds.
class StatusHeaderModule : public StatusHeaderModuleBase {
public:
    // Lets the player choose how to recover stamina, and sends the choice to the server. Returns the choice, even if
    // stamina was not recovered in the end.
    static Task<VoltageRecoveryChoices> ShowVoltageRecoveryPopupAsync(bool showRehearsalButton, bool isMultiLiveNow);

    Task<> InitializeAsync() override;
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;

    void UpdateInterval() override;
    void UpdateCoinText();
    // Animates the experience gauge from the level that it has shown so far to the player's current level. If the task
    // is cancelled, the gauge jumps to the current level.
    Task<ExpDiffModel> UpdateExpGaugeAsync(CancelToken token = {});

    // Disables the buttons until the next screen opens.
    void DisableButtons();
    // For screens without a title. Shows the player's portrait, name and rank in place of the title, until the next
    // screen opens.
    void ShowNameplate();

    // Stores the numbers for all badges, see HomeNotifications. This header uses only one of them: it shows a badge if
    // the player has a free recovery of stamina. The numbers stay stored even when this module is destroyed.
    void SetNotifications(HomeNotifications notifications);
    // Removes the badge for the free recovery of stamina. Call it when the player has used the recovery.
    void ResetNotification();
    void UpdateVoltageFreeBadge();

    // Emits after every recovery of stamina, both with diamonds and with items.
    const Stream<>& OnRecoverVoltageByDiamond() const { return _onRecoverVoltageByDiamond; }

private:
    void SetGauge(const ExpDiffModel& model, float t);
    void PlaceRank(bool onNameplate);

    static inline PerLogin<HomeNotifications> _notifications;

    Wired<Node> _rankPanel{this, "_rankPanel"};
    Wired<Node> _rankSlot{this, "_rankSlot"};
    Wired<Node> _nameplateSlot{this, "_nameplateSlot"};
    Wired<Node[]> _nameplateParts{this, "_nameplateParts"};
    Wired<Image> _portrait{this, "_portrait"};
    Wired<Label> _nameText{this, "_nameText"};
    Wired<Label> _rankText{this, "_rankText"};
    Wired<Label> _expText{this, "_expText"};
    Wired<Gauge> _expGauge{this, "_expGauge"};
    Wired<Label> _expDiffText{this, "_expDiffText"};
    Wired<Rect> _expDiffTextRect{this, "_expDiffTextRect"};
    Wired<Label> _voltageText{this, "_voltageText"};
    Wired<Label> _voltageMaxText{this, "_voltageMaxText"};
    Wired<Label> _voltageTimeText{this, "_voltageTimeText"};
    Wired<VoltageGauge> _VoltageGauge{this, "_VoltageGauge"};
    SharedButton _voltagePurchaseButton{this, "_voltagePurchaseButton"};
    Wired<Node> _voltageFreeBadge{this, "_voltageFreeBadge"};
    Wired<Label> _coinText{this, "_coinText"};

    Shared::Objects::Level _currentUserLevel;
    Subject<> _onRecoverVoltageByDiamond;
    // While another screen is being opened, tells whether that screen has the nameplate. Empty at all other times.
    std::optional<bool> _comesWithNameplate;
};
