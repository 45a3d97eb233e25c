#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Button.h"
#include "features/cards/items/UseItemSelectModel.h"

class UseItemSelectView;

// What the player has chosen on a training screen. The screen's initializer owns this, so the choice is still there
// when the player comes back to the screen.
struct UpgradeChoice {
    UseItemSelectModel::Items Items;
    int Parameter = 0; // index of the open tab, on screens that have tabs
};

// The base of the screens on which the player chooses items and spends them. Their layouts have the style `training`.
class UpgradePresenterBase : public StandardSceneBase {
public:
    // Goes back to the last screen that is not a training screen.
    static void ExitUpgradeScenes();
    // Selects the items that `choice` contains, as far as the player still has them. After that, writes each new
    // selection to `choice`. Call this when the screen has been initialized.
    void KeepChoice(std::shared_ptr<UpgradeChoice> choice);

protected:
    std::string BackgroundTexturePath() const override { return "ondemand/background/bg_training.jpg"; }

    // Lists the items and connects the buttons. Calls the virtual functions below, so derived screens must first load
    // the data that these functions need.
    void Initialize();

    virtual bool CanUseItem(const StockMaster* stock) const = 0;
    virtual std::shared_ptr<UseItemSelectModel> CreateModel(const UseItemSelectModel::Items& items) const = 0;
    // Shows what the chosen items would bring. Despite its name, `currentValue` is the value after the items have been
    // used, for example the card's total experience; see UseItemSelectModel::CurrentValue().
    virtual void UpdateView(int currentValue) = 0;
    virtual Task<> ExecuteAsync() = 0;

    Wired<UseItemSelectView> _upgradeItemSelectView{this, "_upgradeItemSelectView"};
    Wired<Button> _resetButton{this, "_resetButton"};
    Wired<Button> _recommendButton{this, "_recommendButton"};
    Wired<Button> _confirmButton{this, "_confirmButton"};
    std::shared_ptr<UseItemSelectModel> _selectModel;
    std::shared_ptr<UpgradeChoice> _choice = std::make_shared<UpgradeChoice>();
};
