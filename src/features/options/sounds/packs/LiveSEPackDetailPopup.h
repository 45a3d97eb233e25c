#pragma once

#include "features/options/sounds/LiveSEPackModel.h"
#include "framework/appbase/QZVPopupContentBase.h"

class LoopText;

class LiveSEPackDetailPopup : public QZVPopupContentBase {
public:
    // Completes when the popup has opened.
    Task<> ShowAsync(LiveSEPackModel::Pointer pack);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Image> _jacketImage{this, "_jacketImage"};
    Wired<LoopText> _packName{this, "_packName"};
    Wired<Label> _categoryName{this, "_categoryName"};
    Wired<Label> _summary{this, "_summary"};
    Wired<Label> _purchaseLimitText{this, "_purchaseLimitText"};
    Wired<Label> _availableLimitText{this, "_availableLimitText"};
};
