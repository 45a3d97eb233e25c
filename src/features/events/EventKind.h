#pragma once

#include "engine/tasks/Waits.h"
#include "framework/scene/SceneManager.h"
#include "shared/services/EventRecords.h"

class EventCommonButtonsView;
enum class EventType;
struct EventMaster;
struct LiveResultData;

// What one kind of event adds to the screens that all events share. A kind is a class in a file of its own, with one
// object of it:
//
//     class PokerEvent : public EventKind {
//     public:
//         PokerEvent() : EventKind(EventType::Poker) {}
//         ...
//     };
//     const PokerEvent poker;
//
// What it leaves out is as in an event of points alone.
class EventKind {
public:
    using Data = std::shared_ptr<Shared::Objects::EventDataBase>;

    // What the event's top screen, and its page among a live's results, know. Neither asks a kind without its data.
    struct Top {
        const EventMaster* Event;
        Shared::Services::EventInfo Info;
        Ref<EventCommonButtonsView> Buttons;
    };
    struct Result {
        const EventMaster* Event;
        EventKind::Data Data;
        std::shared_ptr<const LiveResultData> Live;
        float StepSeconds; // of each step of a count

        // The player comes back to the page, and is not to be told again what they have won.
        bool IsSeen() const { return StepSeconds == 0; }
    };

    static const EventKind& Of(const EventMaster* event);

    virtual ~EventKind() = default;

    // Whether its own game can be played now.
    virtual bool IsOpen(const EventMaster* event) const;
    // Adds that game to the top screen.
    virtual Task<> JoinTopAsync(Top) const { return {}; }
    // Plays on the result page what the live has changed in the game, and is done when all was shown. What has been
    // seen stands there at once.
    virtual Task<> JoinResultAsync(Result) const { return {}; }

    // Fills its part of the live hub's panel: the buttons that lead to its lives.
    virtual Task<> OfferLivesAsync(const EventMaster* event, Ref<Node> buttons) const;

protected:
    explicit EventKind(EventType type);
    EventKind() = default;

    // The data of its own kind. Throws std::bad_cast when the server has sent that of another.
    template <class T> static std::shared_ptr<T> As(const Data& data) { return {data, &dynamic_cast<T&>(*data)}; }

    // Adds the module to the screen, and hands it these.
    template <class Module, class... Arguments> static Task<> AddAsync(Arguments... arguments)
    {
        co_await SceneManager::LoadModuleAsync<Module>(
            [=](Ref<Module> module) { return module->InitializeAsync(arguments...); });
    }

    // The same for the top screen, which the player may leave before the module has come.
    template <class Module, class... Arguments> static Task<> AddToTopAsync(Top top, Arguments... arguments)
    {
        const Ref<Module> module = co_await SceneManager::LoadModuleAsync<Module>(
            [=](Ref<Module> loaded) { return InitializeUnlessLeftAsync(loaded, top, arguments...); });
        co_await Until(Owner::Program(), [top] { return !top.Buttons; });
        co_await SceneManager::UnloadModuleAsync(module);
    }

    // What these buttons open, the first for a player alone. Where every live counts, that is the list of songs.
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
