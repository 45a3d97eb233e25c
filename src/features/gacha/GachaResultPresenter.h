#pragma once

#include "app/header/StandardSceneBase.h"

class GachaDrawData;

// Shows what a draw has brought, and offers the next step.
class GachaResultPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<GachaDrawData> draw);

private:
    std::shared_ptr<GachaDrawData> _draw;
};
