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
    // Lets the player choose how to recover stamina, and has the server do it. Returns the choice, even if no stamina
    // was recovered in the end.
    static Task<VoltageRecoveryChoices> ShowVoltageRecoveryPopupAsync(bool showRehearsalButton, bool isMultiLiveNow);

    Task<> InitializeAsync() override;
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;

    void UpdateInterval() override;
    void UpdateCoinText();
    // Runs the experience gauge from the level that it last showed to the player's present level. Cancelling makes it
    // jump to the end.
    Task<ExpDiffModel> UpdateExpGaugeAsync(CancelToken token = {});

    // Disables the buttons until the next screen opens.
    void DisableButtons();
    // For screens without a title. Until the next screen opens, the rank is shown in the title's place, together with
    // the player's portrait and name.
    void ShowNameplate();

    // The numbers stay when the module is destroyed.
    void SetNotifications(HomeNotifications notifications);
    // Removes the badge for the free recovery of stamina, after the player has used it.
    void ResetNotification();
    void UpdateVoltageFreeBadge();

    // Emits after every recovery of stamina, whether by diamonds or by items.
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
    // Whether the next screen shows the nameplate. Only set while a change of screen is running.
    std::optional<bool> _comesWithNameplate;
};
