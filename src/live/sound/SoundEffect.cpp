#include "live/sound/SoundEffect.h"

#include "core/Numbers.h"
#include "engine/audio/Audio.h"
#include "live/sound/MeasureClock.h"
#include "live/sound/SoundManagerConfig.h"

namespace {

// Switches the sound of the song off and on again, several times in each bar.
class TransEffect : public SoundEffect {
public:
    using SoundEffect::SoundEffect;

    void OnStart(AudioPlayer& player, float value, const MeasureClock& measures) override
    {
        player.ResetParameters();
        _cutsPerMeasure = _config->Parameters[0]->Lerp(value);
        _start = measures.MeasureIndexAndPosition();
    }

    void OnUpdate(AudioPlayer& player, float, const MeasureClock& measures) override
    {
        const int cut = FloorToInt((measures.MeasureIndexAndPosition() - _start) * _cutsPerMeasure);
        player.SetSend(BusName::Master, cut % 2 == 0 ? 1 : 0);
    }

private:
    float _cutsPerMeasure = 1;
    float _start = 0;
};

// An echo whose delay is a fraction of the bar. The delay, which is the first parameter, is set when the effect starts,
// and does not change afterwards.
class EchoEffect : public SoundEffect {
public:
    using SoundEffect::SoundEffect;

    void OnStart(AudioPlayer& player, float value, const MeasureClock& measures) override
    {
        SoundEffect::OnStart(player, value, measures);
        const SoundEffectParameter& time = *_config->Parameters[0];
        time.Apply(*_config->BusName, measures.MeasureLength() / time.Lerp(value) * 1000);
    }

    void OnUpdate(AudioPlayer&, float, const MeasureClock&) override {}
};

class RollEffect : public EchoEffect {
public:
    using EchoEffect::EchoEffect;

    void OnStart(AudioPlayer& player, float value, const MeasureClock& measures) override
    {
        EchoEffect::OnStart(player, value, measures);
        Audio::SetEffectBypass(*_config->BusName, BusEffectKind::Roll, false);
    }
};

} // namespace

std::unique_ptr<SoundEffect> SoundEffect::Create(Ref<SoundEffectConfig> config)
{
    const std::string& bus = config->BusName;
    if (bus == "TRANS")
        return std::make_unique<TransEffect>(config);

    std::vector<BusEffectKind> kinds;
    for (const Ref<SoundEffectParameter>& parameter : config->Parameters) {
        if (std::ranges::count(kinds, parameter->Effect()) == 0)
            kinds.push_back(parameter->Effect());
    }
    Audio::AddBus(bus, kinds);

    if (bus == "ECHO")
        return std::make_unique<EchoEffect>(config);
    if (bus == "ROLL")
        return std::make_unique<RollEffect>(config);
    return std::make_unique<SoundEffect>(config);
}

void SoundEffect::OnStart(AudioPlayer& player, float, const MeasureClock&)
{
    player.ResetParameters();
    player.SetSend(BusName::Master, 0);
    player.SetSend(*_config->BusName, 1);
}

void SoundEffect::OnUpdate(AudioPlayer&, float value, const MeasureClock&)
{
    for (const Ref<SoundEffectParameter>& parameter : _config->Parameters)
        parameter->Apply(*_config->BusName, parameter->Lerp(value));
}
