#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Button.h"
#include "features/cards/items/UseItemSelectModel.h"

class UseItemSelectView;

// The base of the screens on which items are chosen and spent. Their layouts have the style `training`.
class UpgradePresenterBase : public StandardSceneBase {
public:
    // Back to the last screen that is no training.
    static void ExitUpgradeScenes();

protected:
    std::string BackgroundTexturePath() const override { return "ondemand/background/bg_training.jpg"; }

    // Lists the items and wires the buttons. For a screen's initializer to call, when it can answer what follows.
    void Initialize();

    virtual bool CanUseItem(const StockMaster* stock) const = 0;
    virtual std::shared_ptr<UseItemSelectModel> CreateModel(const UseItemSelectModel::Items& items) const = 0;
    // Shows what the chosen items would come to.
    virtual void UpdateView(int currentValue) = 0;
    virtual Task<> ExecuteAsync() = 0;

    Wired<UseItemSelectView> _upgradeItemSelectView{this, "_upgradeItemSelectView"};
    Wired<Button> _resetButton{this, "_resetButton"};
    Wired<Button> _recommendButton{this, "_recommendButton"};
    Wired<Button> _confirmButton{this, "_confirmButton"};
    std::shared_ptr<UseItemSelectModel> _selectModel;
};
