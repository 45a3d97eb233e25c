#pragma once

#include "live/display/TapEffectConfig.h"
#include "ui/pools/RingBuffer.h"

// Plays the effects of one set, from a pool of copies for each effect. The options use this class without a live, to
// show a preview of the sets.
class TapEffectManagerBase : public Component {
public:
    // Loads the set of this type, or without a type the one that the player has chosen. When it cannot be loaded, the
    // first set is used, and when that fails too, there are no effects. With `isPreloadMaterial`, all copies that a
    // live will need are created now.
    Task<> InitializeAsync(std::optional<int> tapEffectType, bool isPreloadMaterial);

    // Returns the next of the eight copies of this effect. It is inactive, and activating it starts it.
    Ref<TapEffect> GetEffect(Ref<TapEffect> baseEffect);
    // Does nothing when `baseEffect` is null.
    Ref<TapEffect> PlayEffect(Ref<TapEffect> baseEffect, Vector3 position);
    void PlayPerfect(NoteType type, Vector3 position);
    // Destroys all copies. The set stays loaded.
    void Clear();

protected:
    // Null when the list has a gap at this index, or is too short.
    template <class T> static Ref<T> EffectAt(const WiredList<T>& effects, int index)
    {
        return index >= 0 && index < effects.Count() ? effects[index] : nullptr;
    }

    // Null when no set is loaded.
    Ref<TapEffectConfig> Config() const { return _config; }
    Ref<TapEffect> TapEffectOf(NoteType type, Evaluation evaluation) const;
    Ref<TapEffect> HoldEffectOf(NoteType type) const;

private:
    Ref<TapEffectConfig> _config;
    std::map<NoteType, Ref<TapEffectConfig::Data>> _dataDic;
    std::map<Identity, RingBuffer<TapEffect>> _buffers;
    int _latestLoad = 0;
};
