#pragma once

#include "engine/graphics/Image.h"
#include "engine/graphics/particles/Particles.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "framework/appbase/FadeModuleBase.h"
#include "shared/services/EventData.h"

class GaugeMilestone;

// Animates the damage that a live has done to a raid boss. The boss's gauge has lines that bring a reward when the
// damage crosses them. These rewards are shown as well.
class LiveResultEventRaidModule : public FadeModuleBase {
public:
    static constexpr float GaugeAnimateSeconds = 1;

    using FadeModuleBase::InitializeAsync;
    // `eventData` must contain the boss that was attacked. The task ends when the player has closed the popups with the
    // rewards.
    Task<> InitializeAsync(std::shared_ptr<Shared::Services::EventRaidData> eventData, bool isSeen);
    Task<> OpenAsync() override;

private:
    void ShowHp(const RaidBossMaster* boss, std::int64_t hp);
    Task<> RunDamageAsync(Shared::Services::RaidBossInfo boss, int damage);

    Wired<GaugeMilestone> _hpGauge{this, "_hpGauge"};
    Wired<Image> _bossImage{this, "_bossImage"};
    Wired<Image> _bossNameImage{this, "_bossNameImage"};
    Wired<Label> _bossNoText{this, "_bossNoText"};
    Wired<Label> _hpRateText{this, "_hpRateText"};
    Wired<Label> _hpText{this, "_hpText"};
    Wired<Label> _damageText{this, "_damageText"};
    Wired<Label> _damageTextBack{this, "_damageTextBack"};
    Wired<Label> _totalDefeatCount{this, "_totalDefeatCount"};
    Wired<Particles> _particle{this, "_particle"};
    Wired<ClipPlayer> _animation{this, "_animation"};
};
