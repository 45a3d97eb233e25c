#pragma once

#include "live/display/TapEffectConfig.h"
#include "ui/pools/RingBuffer.h"

// Plays the effects of one set. Each effect has several copies, which are used in turn. The options screen also uses
// this class, to show a preview of the sets.
class TapEffectManagerBase : public Component {
public:
    // Loads the set of effects with the index `tapEffectType`, or without a value the set that the player has chosen.
    // If a set cannot be loaded, the first set is used instead. If this fails too, no effects are shown. With
    // `isPreloadMaterial`, all copies that a live needs are created now.
    Task<> InitializeAsync(std::optional<int> tapEffectType, bool isPreloadMaterial);

    // Returns the next of the eight copies of this effect. The copy is inactive. Activating it starts the effect.
    Ref<TapEffect> GetEffect(Ref<TapEffect> baseEffect);
    // Does nothing when `baseEffect` is null.
    Ref<TapEffect> PlayEffect(Ref<TapEffect> baseEffect, Vector3 position);
    void PlayPerfect(NoteType type, Vector3 position);
    // Destroys all effects that GetEffect() has created. The effects from which they were copied stay loaded.
    void Clear();

protected:
    template <class T> static Ref<T> EffectAt(const WiredList<T>& effects, int index)
    {
        return index >= 0 && index < effects.Count() ? effects[index] : nullptr;
    }

    // Returns the loaded set of tap effects, or null when no set is loaded.
    Ref<TapEffectConfig> Config() const { return _config; }
    Ref<TapEffect> TapEffectOf(NoteType type, Evaluation evaluation) const;
    Ref<TapEffect> HoldEffectOf(NoteType type) const;

private:
    Ref<TapEffectConfig> _config;
    std::map<NoteType, Ref<TapEffectConfig::Data>> _dataDic;
    std::map<Identity, RingBuffer<TapEffect>> _buffers;
    int _latestLoad = 0;
};
