#pragma once

#include "live/display/TapEffectConfig.h"
#include "ui/pools/RingBuffer.h"

// Plays the effects of one set, from pools. Alone it serves the preview of the sets.
class TapEffectManagerBase : public Component {
public:
    // Without a number it is the set that the player has chosen; when that cannot be had, the first, or no effects.
    // Preloading makes every copy that a live will need.
    Task<> InitializeAsync(std::optional<int> tapEffectType, bool isPreloadMaterial);

    // The next of eight copies, inactive.
    Ref<TapEffect> GetEffect(Ref<TapEffect> baseEffect);
    // Nothing for a null template.
    Ref<TapEffect> PlayEffect(Ref<TapEffect> baseEffect, Vector3 position);
    void PlayPerfect(NoteType type, Vector3 position);
    // Destroys the copies. The set stays.
    void Clear();

protected:
    // Null where the list has a gap, or ends before.
    template <class T> static Ref<T> EffectAt(const WiredList<T>& effects, int index)
    {
        return index >= 0 && index < effects.Count() ? effects[index] : nullptr;
    }

    // Null when there are no effects.
    Ref<TapEffectConfig> Config() const { return _config; }
    Ref<TapEffect> TapEffectOf(NoteType type, Evaluation evaluation) const;
    Ref<TapEffect> HoldEffectOf(NoteType type) const;

private:
    Ref<TapEffectConfig> _config;
    std::map<NoteType, Ref<TapEffectConfig::Data>> _dataDic;
    std::map<Identity, RingBuffer<TapEffect>> _buffers;
    int _latestLoad = 0;
};
