#include "live/result/event/LiveResultEventRaidModule.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/motion/Tween.h"
#include "features/events/raid/GaugeMilestone.h"
#include "master/events/RaidBossMaster.h"
#include "shared/helpers/AsyncTaskHelper.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/RewardListPopup.h"
#include "ui/text/CountingSound.h"

using namespace Shared::Services;

REGISTER_COMPONENT(LiveResultEventRaidModule, FadeModuleBase);

namespace {

// Shows the rewards for the HP lines that the attack has crossed. `line->Hp` is always the health that the boss has
// left at this line. The gauge can show the damage dealt so far instead, see CommonValueType::RaidEventHpMode.
Task<> ShowHpBonusesAsync(RaidBossInfo boss, int damage)
{
    for (const RaidBossHpBonusMaster* line : RaidBossHpBonusMaster::GetList()) {
        if (line->AggregationId != boss.BossId || line->Hp < boss.Hp || line->Hp >= boss.Hp + damage)
            continue;
        co_await RewardListPopup::ShowAsync(boss.Name(), Format(CommonTextType::RaidBossBonusMessage, line->Name),
                                            line->Rewards());
    }
}

} // namespace

Task<> LiveResultEventRaidModule::InitializeAsync(std::shared_ptr<EventRaidData> eventData, bool isSeen)
{
    const RaidBossInfo boss = eventData->TargetBossInfo.value();
    const RaidBossMaster* master = RaidBossMaster::Get(boss.BossId);
    _totalDefeatCount->SetNumber(eventData->TotalDefeatCount);
    _hpGauge->Initialize(boss);
    _bossNoText->SetText(Format(CommonTextType::RaidBossNoWithFormat, boss.Number));
    ShowHp(master, isSeen ? boss.CurrentHp() : boss.CalcStartHp(eventData->Damage));
    co_await WhenAll(TextureExtensions::BindAsync(master->GetNameTextureAsync(), _bossNameImage),
                     TextureExtensions::BindAsync(master->GetResultTextureAsync(), _bossImage));

    co_await OpenAsync();
    if (isSeen)
        co_return;
    co_await RunDamageAsync(boss, eventData->Damage);
    co_await ShowHpBonusesAsync(boss, eventData->Damage);
}

// Called twice: early by InitializeAsync(), and again by the scene manager. The fade begins at the current opacity,
// otherwise the module would flicker at the second call.
Task<> LiveResultEventRaidModule::OpenAsync()
{
    return Animate(this, Animated::Alpha(_canvasGroup), 1, FadeTime);
}

void LiveResultEventRaidModule::ShowHp(const RaidBossMaster* boss, std::int64_t hp)
{
    _hpGauge->SetFillAmount(boss->GetHpRate(static_cast<float>(hp)));
    _hpText->SetText(Format("{0:#,0} / {1:#,0}", hp, boss->Hp));
    _hpRateText->SetText(Format(CommonTextType::RaidBossHpRemaining, boss->GetHpPercentageString(hp)));
}

Task<> LiveResultEventRaidModule::RunDamageAsync(RaidBossInfo boss, int damage)
{
    const auto startHp = static_cast<double>(boss.CalcStartHp(damage));
    const auto endHp = static_cast<double>(boss.CurrentHp());
    _particle->Play();
    _animation->Play("Damage");
    {
        const CountingSound ticking;
        co_await AsyncTaskHelper::SetIntervalAsync(*this, GaugeAnimateSeconds, [&](double progress) {
            for (const Ref<Label> text : {_damageText.Get(), _damageTextBack.Get()})
                text->SetNumber(Truncate(damage * (1 - progress)));
            ShowHp(boss.Master(), Truncate<std::int64_t>(std::lerp(startHp, endHp, progress)));
        });
    }
    _particle->Stop();
    _animation->Play("Hit");
    SoundPlayer::SE().Play(OutgameSE::RaidResultPoint);
}
