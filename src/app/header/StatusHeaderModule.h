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
    // Lets the player choose how to recover stamina, and has the server do it. Gives the way that was chosen, also
    // when nothing came of it.
    static Task<VoltageRecoveryChoices> ShowVoltageRecoveryPopupAsync(bool showRehearsalButton, bool isMultiLiveNow);

    Task<> InitializeAsync() override;
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;

    void UpdateInterval() override;
    void UpdateCoinText();
    // Runs from the level that it showed last to the player's. Cancelled, it jumps to its end.
    Task<ExpDiffModel> UpdateExpGaugeAsync(CancelToken token = {});

    // Both last until the next screen.
    void DisableButtons();
    // For a screen without a title: the rank moves into its place, with the player's portrait and name.
    void ShowNameplate();

    // They outlive the module.
    void SetNotifications(HomeNotifications notifications);
    // The free recovery has been used.
    void ResetNotification();
    void UpdateVoltageFreeBadge();

    // After every recovery, also one by items.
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
    // That of the next screen, for as long as the former one still stands.
    std::optional<bool> _comesWithNameplate;
};
