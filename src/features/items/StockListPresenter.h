#pragma once

#include "app/header/StandardSceneBase.h"

class StockListView;
class Tab;

// Lists the items that the player holds, a tab for each kind.
class StockListPresenter : public StandardSceneBase {
public:
    Task<> InitializeAsync() override;

private:
    Wired<StockListView> _view{this, "_view"};
    Wired<Tab> _tab{this, "_tab"};
};
