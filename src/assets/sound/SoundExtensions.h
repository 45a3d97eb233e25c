#pragma once

#include "assets/sound/OutgameSE.h"
#include "engine/scene/Component.h"
#include "engine/streams/Event.h"
#include "engine/streams/Stream.h"

// Gives buttons, toggles, sliders and streams their interface sound in one call:
//
//     SoundExtensions::AddSE(_closeButton->OnClick, OutgameSE::Cancel).Add(this, [this] { Close(); });
class SoundExtensions {
public:
    // Sounds on every invocation, for as long as the event keeps its listeners.
    template <class... Arguments>
    static Event<Arguments...>& AddSE(Event<Arguments...>& event, OutgameSE se = OutgameSE::OK)
    {
        event.Add(Owner::Program(), [se] { Play(se); });
        return event;
    }

    // The same stream, sounding before each value, once for each subscriber. The first `muteCount` values of a
    // subscription are silent: 1 spares the present value of a property.
    template <class T>
    [[nodiscard]] static Stream<T> AddSE(const Stream<T>& stream, OutgameSE se = OutgameSE::OK, int muteCount = 0)
    {
        return stream.Where([se, muteCount](const T&) mutable {
            if (muteCount > 0)
                --muteCount;
            else
                Play(se);
            return true;
        });
    }

    // Every button of a spinner gets the sound `OK`.
    static void AddSE(Ref<Component> spinner);

private:
    static void Play(OutgameSE se);
};
