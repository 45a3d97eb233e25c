#pragma once

#include "engine/streams/Event.h"
#include "engine/streams/Stream.h"
#include "master/events/EventMaster.h"

#include <functional>
#include <optional>
#include <string>

// Filters for presses on the screens of an event. A press that comes too late has no effect, and a popup tells the
// player why:
//
//     EventMasterExtensions::PointAggregateTermFilter(_playButton->OnClick, event).Subscribe(this, [this] { Play(); });
//
// PointAggregateTermFilter() lets presses pass while players can collect points, and TermFilter() until the event has
// ended. If the event is null, all presses pass.
namespace EventMasterExtensions {

// The condition of the filters below. It is checked at every press. If a press comes too late, opens the popup and
// returns false.
struct TermGuard {
    enum class Term { PointAggregation, WholeEvent };

    Term During{};
    const EventMaster* Master = nullptr;
    std::function<void()> OnInvalidMessage; // called when the popup about the ended event begins to open
    std::optional<std::string> OverrideMessage;

    bool operator()() const;
};

template <class T>
Stream<T> PointAggregateTermFilter(const Stream<T>& source, const EventMaster* master,
                                   std::function<void()> onInvalidMessage = {},
                                   std::optional<std::string> overrideMessage = {})
{
    return source.Where(
        TermGuard{TermGuard::Term::PointAggregation, master, std::move(onInvalidMessage), std::move(overrideMessage)});
}

template <class T>
Stream<T> TermFilter(const Stream<T>& source, const EventMaster* master, std::function<void()> onInvalidMessage = {},
                     std::optional<std::string> overrideMessage = {})
{
    return source.Where(
        TermGuard{TermGuard::Term::WholeEvent, master, std::move(onInvalidMessage), std::move(overrideMessage)});
}

Stream<> PointAggregateTermFilter(Event<>& click, const EventMaster* master,
                                  std::function<void()> onInvalidMessage = {},
                                  std::optional<std::string> overrideMessage = {});
Stream<> TermFilter(Event<>& click, const EventMaster* master, std::function<void()> onInvalidMessage = {},
                    std::optional<std::string> overrideMessage = {});

} // namespace EventMasterExtensions
