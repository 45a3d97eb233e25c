#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "shared/services/EventData.h"
#include "ui/lists/SelectableHorizontalGridListManager.h"

class DeckEventView;
class GaugeMilestone;

struct RaidBossSelectListContext {
    bool IsMulti = false;
    // true where the player chooses a boss to attack; false in the list of the bosses that they have attacked
    bool IsBossSelect = false;
};

// A boss in the list, with the health that it has left.
class RaidBossSelectCell
    : public SelectableListItemViewBase<Shared::Services::RaidBossInfo, RaidBossSelectListContext> {
public:
    void UpdateData(const Shared::Services::RaidBossInfo& info) override;

    const Shared::Services::RaidBossInfo& Info() const { return _info; }

private:
    Wired<Label> _roomTypeHeader{this, "_roomTypeHeader"}; // its parent node is shown only if IsBossSelect is true
    Wired<Label> _bossNumber{this, "_bossNumber"};
    Wired<Label> _hpPercentageBeforePoint{this, "_hpPercentageBeforePoint"};
    Wired<GaugeMilestone> _gauge{this, "_gauge"};
    Wired<Node> _dimmerOverlay{this, "_dimmerOverlay"};
    Wired<TextureImage> _backgroundImage{this, "_backgroundImage"};
    Setting<std::shared_ptr<Material>> _imageEffect{this, "_imageEffect"}; // makes the picture of a beaten boss grey
    Wired<Button> _showRankingButton{this, "_showRankingButton"};
    Wired<DeckEventView> _specificView{this, "_specificView", Optional};
    Subscription _rankingPress;
    Shared::Services::RaidBossInfo _info;
};

// Lists bosses side by side. They are centred as long as all of them fit on the screen.
class RaidBossSelectListView
    : public SelectableHorizontalGridListManager<RaidBossSelectCell, Shared::Services::RaidBossInfo,
                                                 RaidBossSelectListContext> {
public:
    void SetList(std::vector<Shared::Services::RaidBossInfo> bosses, float contentPosition = 0) override;
    // Puts the selection frame around this boss. If the list has only one boss, there is no frame.
    void Select(const Shared::Services::RaidBossInfo& info);

private:
    Wired<Rect> _cellCursor{this, "_cellCursor", Optional};
};
