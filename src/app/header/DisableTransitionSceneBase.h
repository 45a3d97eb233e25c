#pragma once

#include "app/header/StandardSceneBase.h"

// The base of screens on which the player edits something that has to be saved, such as the favourite stamps. The
// player can only leave these screens with the back button, which asks for confirmation when there are unsaved changes.
class DisableTransitionSceneBase : public StandardSceneBase {
public:
    Task<> InitializeAsync() override;

protected:
    virtual bool IsChanged() const = 0;

private:
    Task<> LeaveAsync();
};
