#pragma once

#include "framework/appbase/StandardSceneBase.h"

// The screen to which the player returns, and the root of the way back.
class HomePresenter : public StandardSceneBase {
public:
    // Queues something to be shown when home has opened the next time.
    static void AddOpenTask(std::function<Task<>()> task);
    // Forgets what was queued, for a new login.
    static void ResetTasks();

    Task<> InitializeAsync() override;
    Task<> FinishOpenAsync() override;

    // Asks the server what is new, and shows it on the badges.
    Task<> GetHomeDataAsync();

private:
    Task<> ConfirmReturnToTitleAsync();
};
