#pragma once

#include "engine/tasks/Waits.h"
#include "framework/scene/SceneManager.h"
#include "shared/services/EventRecords.h"

class EventCommonButtonsView;
enum class EventType;
struct EventMaster;
struct LiveResultData;

// What one kind of event adds to the screens that all events share. Some kinds have a game of their own, such as poker
// or bingo. Each kind is a class in a file of its own, which also contains the only object of that class:
//
//     class PokerEvent : public EventKind {
//     public:
//         PokerEvent() : EventKind(EventType::Poker) {}
//         ...
//     };
//     const PokerEvent poker;
//
// A method that a kind does not override does what is right for an event in which players only collect points.
class EventKind {
public:
    using Data = std::shared_ptr<Shared::Objects::EventDataBase>;

    // The arguments of SetUpTopAsync() and ShowResultAsync(). The event's main screen calls the first of these
    // functions. The event's page in the results of a live calls the second. Both are called only if the server has
    // sent the data of the event.
    struct Top {
        const EventMaster* Event;
        Shared::Services::EventInfo Info;
        Ref<EventCommonButtonsView> Buttons;
    };
    struct Result {
        const EventMaster* Event;
        EventKind::Data Data;
        std::shared_ptr<const LiveResultData> Live;
        float StepSeconds; // how long an amount takes to count up; 0 if the player has seen the page before

        // Whether the player comes back to a page that they have seen before. What they have won is then not announced
        // again.
        bool IsSeen() const { return StepSeconds == 0; }
    };

    static const EventKind& Of(const EventMaster* event);

    virtual ~EventKind() = default;

    // Whether the player can still do something in the event. If not, the event's main screen says that the event has
    // ended.
    virtual bool IsOpen(const EventMaster* event) const;
    // Adds the event's own game to its main screen.
    virtual Task<> SetUpTopAsync(Top) const { return {}; }
    // Shows on the result page what the live has changed in the event's own game. Completes when everything has been
    // shown. If the player has seen the page before, the final state is shown at once.
    virtual Task<> ShowResultAsync(Result) const { return {}; }

    // Sets up the buttons that lead to the event's lives, on the screen where the player chooses how to play
    // (LiveModeSelectPresenter).
    virtual Task<> SetUpLiveButtonsAsync(const EventMaster* event, Ref<Node> buttons) const;

protected:
    explicit EventKind(EventType type);
    EventKind() = default;

    // Returns the data as the type that belongs to this kind of event. Throws std::bad_cast if the server has sent the
    // data of another kind.
    template <class T> static std::shared_ptr<T> As(const Data& data) { return {data, &dynamic_cast<T&>(*data)}; }

    template <class Module, class... Arguments> static Task<> AddAsync(Arguments... arguments)
    {
        co_await SceneManager::LoadModuleAsync<Module>(
            [=](Ref<Module> module) { return module->InitializeAsync(arguments...); });
    }

    // Like AddAsync(), but for the main screen. When the player leaves that screen, the module is removed, even if it
    // is still being loaded.
    template <class Module, class... Arguments> static Task<> AddToTopAsync(Top top, Arguments... arguments)
    {
        const Ref<Module> module = co_await SceneManager::LoadModuleAsync<Module>(
            [=](Ref<Module> loaded) { return InitializeUnlessLeftAsync(loaded, top, arguments...); });
        co_await Until(Owner::Program(), [top] { return !top.Buttons; });
        co_await SceneManager::UnloadModuleAsync(module);
    }

    // Opens the screen to which a button of SetUpLiveButtonsAsync() leads. `isMulti` is false for the button for
    // playing alone, and true for the button for playing with others. By default, both buttons open the list of songs.
    // This suits events in which players only collect points, because every live counts there.
    virtual void OpenLives(const EventMaster* event, bool isMulti) const;

private:
    template <class Module, class... Arguments>
    static Task<> InitializeUnlessLeftAsync(Ref<Module> module, Top top, Arguments... arguments)
    {
        co_await module->InitializeAsync(arguments...);
        if (!top.Buttons)
            co_await CancelHere();
    }
};
