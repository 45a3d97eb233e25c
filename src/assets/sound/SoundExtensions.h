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
    // Plays the sound each time that the event is invoked, until the event's RemoveAll() is called.
    template <class... Arguments>
    static Event<Arguments...>& AddSE(Event<Arguments...>& event, OutgameSE se = OutgameSE::OK)
    {
        event.Add(Owner::Program(), [se] { Play(se); });
        return event;
    }

    // Returns a stream that passes on all values, and plays the sound for each of them. For each subscriber, the first
    // `muteCount` values make no sound. Use 1 for a property, because it sends its present value at once to every new
    // subscriber.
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

    // Gives every button of a spinner the sound OutgameSE::OK.
    static void AddSE(Ref<Component> spinner);

private:
    static void Play(OutgameSE se);
};
