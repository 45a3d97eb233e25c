#pragma once

#include "app/header/StandardSceneBase.h"

// The base of editor screens. The player can only leave them with the back button, which asks for confirmation when
// there are unsaved changes.
class DisableTransitionSceneBase : public StandardSceneBase {
public:
    Task<> InitializeAsync() override;

protected:
    virtual bool IsChanged() const = 0;

private:
    Task<> LeaveAsync();
};
