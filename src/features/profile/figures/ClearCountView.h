#pragma once

#include "engine/widgets/Button.h"
#include "features/profile/figures/ClearCounts.h"
#include "shared/objects/UserProfile.h"

class ClearCountDetailCell;

// Shows on a profile how many charts the player has cleared, and how many of them with a full combo.
class ClearCountView : public Component {
public:
    void SetData(ClearInfoMap clearInfos, const std::vector<ProfileAccessType>& disableTypes);

protected:
    void OnWake() override;

private:
    ClearCounts CalcClearCounts(Shared::Objects::ClearRank borderClearRank) const;

    Wired<ClearCountDetailCell> _clearCountCell{this, "_clearCountCell"};
    Wired<ClearCountDetailCell> _fullComboCell{this, "_fullComboCell"};
    Wired<Button> _showDetailButton{this, "_showDetailButton"};
    ClearInfoMap _clearInfos;
    bool _hidesClears = false;
    bool _hidesFullCombos = false;
};
