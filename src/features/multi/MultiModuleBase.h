#pragma once

#include "framework/appbase/FadeModuleBase.h"
#include "framework/scene/SceneManager.h"

class BackgroundModule;
class MultiConnectionHolderModule;
class StampModule;
class StatusHeaderModule;
class TitleHeaderModule;

// The base class of the screens that a player sees in a room before the live. These screens share one connection to the
// room and one menu of stamps. The buttons in the header are disabled, because they would lead out of the room.
class MultiModuleBase : public FadeModuleBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;

    Ref<MultiConnectionHolderModule> Holder() const { return _holder; }

protected:
    MultiModuleBase() = default;
    // Lets the player send stamps, and shows the stamps of all members. `areas` has one area for each member, in the
    // order of Holder()->Users(). The member's stamps appear in it.
    void OfferStamps(std::vector<Ref<Rect>> areas);
    // Opens the room's next screen. If this fails, for example because this client does not know the song yet, the
    // player leaves the room. Does nothing if the player is already leaving the room, or if the connection is lost: a
    // popup then leads the player out.
    template <class Screen> void GoOnTo(std::function<Task<>(Ref<Screen>)> initialize) const
    {
        FollowOrLeaveAsync(Holder(), OpenNext<Screen>(std::move(initialize))).Forget();
    }
    // Like GoOnTo(), but the player stays in the room if the next screen fails to open. Only `initialize` itself can
    // still make the player leave. If the player has left this room meanwhile, the next screen is not opened.
    template <class Screen> Task<> OpenNext(std::function<Task<>(Ref<Screen>)> initialize) const
    {
        if (IsRoomLost())
            return CancelledTask();
        return SceneManager::LoadSceneAsync<Screen>(
            [room = Holder(), initialize = std::move(initialize)](Ref<Screen> screen) {
                return room == screen->Holder() ? initialize(screen) : CancelOpeningAsync();
            });
    }
    // Waits for `call`, which the room only accepts in one of its phases. The room may have gone on to the next phase
    // before the call arrives. That is no error, so the refusal is ignored.
    static Task<> UnlessTooLateAsync(Task<> call);

    ModuleField<BackgroundModule> _backgroundModule{this, "_backgroundModule"};
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    ModuleField<StatusHeaderModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MultiConnectionHolderModule> _holder{this, "_holder"};
    ModuleField<StampModule> _stampModule{this, "_stampModule"};

private:
    bool IsRoomLost() const;
    static Task<> FollowOrLeaveAsync(Ref<MultiConnectionHolderModule> room, Task<> opening);
    static Task<> CancelOpeningAsync();
};
