#pragma once

#include "app/header/StandardSceneBase.h"

// The base of editor screens. The back button is the only way out, and it asks first when there are unsaved changes.
class DisableTransitionSceneBase : public StandardSceneBase {
public:
    Task<> InitializeAsync() override;

protected:
    virtual bool IsChanged() const = 0;

private:
    Task<> LeaveAsync();
};
