#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Button.h"
#include "features/cards/items/UseItemSelectModel.h"

class UseItemSelectView;

// What is chosen on a screen of training. The way back to it holds the same one, and so finds it again.
struct UpgradeChoice {
    UseItemSelectModel::Items Items;
    int Parameter = 0; // whose tab is open, where there are tabs
};

// The base of the screens on which items are chosen and spent. Their layouts have the style `training`.
class UpgradePresenterBase : public StandardSceneBase {
public:
    // Back to the last screen that is no training.
    static void ExitUpgradeScenes();
    // Chooses what was chosen before, as far as the player still has it, and keeps what they choose from now on. Call
    // it once the screen is initialized.
    void KeepChoice(std::shared_ptr<UpgradeChoice> choice);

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
    std::shared_ptr<UpgradeChoice> _choice = std::make_shared<UpgradeChoice>();
};
