#pragma once

#include "framework/appbase/FadeModuleBase.h"
#include "framework/scene/SceneManager.h"

class BackgroundModule;
class MultiConnectionHolderModule;
class StampModule;
class StatusHeaderModule;
class TitleHeaderModule;

// The base of a room's screens, from its waiting to the choice of difficulties. They hand one connection and one picker
// of stamps on to each other. The header's buttons rest, for they lead out of the room.
class MultiModuleBase : public FadeModuleBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;

    Ref<MultiConnectionHolderModule> Holder() const { return _holder; }

protected:
    MultiModuleBase() = default;
    // One area for each member, in the room's order.
    void OfferStamps(std::vector<Ref<Rect>> areas);
    // Opens the room's next screen. A player who was on the way out when the room went on is not taken along, nor one
    // who reads that it is lost. One who cannot follow, as to a song that these tables lack, would have no button left,
    // and loses the room.
    template <class Screen> void GoOnTo(std::function<Task<>(Ref<Screen>)> initialize) const
    {
        FollowOrLeaveAsync(Holder(), OpenNext<Screen>(std::move(initialize))).Forget();
    }
    // The same for a screen that finds its own way back. None of them can be built anew, with a connection of its own.
    template <class Screen> Task<> OpenNext(std::function<Task<>(Ref<Screen>)> initialize) const
    {
        if (IsRoomLost())
            return CancelledTask();
        return SceneManager::LoadSceneAsync<Screen>(
            [room = Holder(), initialize = std::move(initialize)](Ref<Screen> screen) {
                return room == screen->Holder() ? initialize(screen) : StayAwayAsync();
            });
    }
    // For calls that a room takes in one phase only: it may have gone on meanwhile, which is no error.
    static Task<> UnlessTooLateAsync(Task<> call);

    ModuleField<BackgroundModule> _backgroundModule{this, "_backgroundModule"};
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    ModuleField<StatusHeaderModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MultiConnectionHolderModule> _holder{this, "_holder"};
    ModuleField<StampModule> _stampModule{this, "_stampModule"};

private:
    bool IsRoomLost() const;
    static Task<> FollowOrLeaveAsync(Ref<MultiConnectionHolderModule> room, Task<> opening);
    static Task<> StayAwayAsync();
};
