#pragma once

#include "app/header/DisableTransitionSceneBase.h"

namespace Engine {
class Button;
}
class HonorEquipmentTab;
class HonorListScrollView;
class HonorModel;
class Tab;

// The screen on which the player chooses the honours that stand beside their name.
class HonorPresenter : public DisableTransitionSceneBase {
public:
    Task<> InitializeAsync() override;

protected:
    bool IsChanged() const override;

private:
    void Refresh();
    Task<> SaveAsync();
    Task<> OpenPassShopAsync();

    Wired<HonorEquipmentTab> _equipmentTab{this, "_equipmentTab"};
    Wired<Tab> _typeTab{this, "_typeTab"};
    Wired<HonorListScrollView> _scrollView{this, "_scrollView"};
    Wired<Button> _okButton{this, "_okButton"};
    Wired<Node> _r2xpassOffer{this, "_r2xpassOffer"};
    Wired<Button> _r2xpassButton{this, "_r2xpassButton"};
    std::shared_ptr<HonorModel> _model;
};
