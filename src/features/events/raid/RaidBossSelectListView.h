#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "shared/services/EventData.h"
#include "ui/lists/SelectableHorizontalGridListManager.h"

class DeckEventView;
class GaugeMilestone;

struct RaidBossSelectListContext {
    bool IsMulti = false;
    bool IsBossSelect = false; // else the list tells of past attacks
};

// A boss, with what is left of it.
class RaidBossSelectCell
    : public SelectableListItemViewBase<Shared::Services::RaidBossInfo, RaidBossSelectListContext> {
public:
    void UpdateData(const Shared::Services::RaidBossInfo& info) override;

    const Shared::Services::RaidBossInfo& Info() const { return _info; }

private:
    Wired<Label> _roomTypeHeader{this, "_roomTypeHeader"}; // It comes and goes with its parent.
    Wired<Label> _bossNumber{this, "_bossNumber"};
    Wired<Label> _hpPercentageBeforePoint{this, "_hpPercentageBeforePoint"};
    Wired<GaugeMilestone> _gauge{this, "_gauge"};
    Wired<Node> _dimmerOverlay{this, "_dimmerOverlay"};
    Wired<TextureImage> _backgroundImage{this, "_backgroundImage"};
    Setting<std::shared_ptr<Material>> _imageEffect{this, "_imageEffect"}; // takes its colours once the boss is beaten
    Wired<Button> _showRankingButton{this, "_showRankingButton"};
    Wired<DeckEventView> _specificView{this, "_specificView", Optional};
    Subscription _rankingPress;
    Shared::Services::RaidBossInfo _info;
};

// Bosses side by side, in the middle as long as they fit.
class RaidBossSelectListView
    : public SelectableHorizontalGridListManager<RaidBossSelectCell, Shared::Services::RaidBossInfo,
                                                 RaidBossSelectListContext> {
public:
    void SetList(std::vector<Shared::Services::RaidBossInfo> bosses, float contentPosition = 0) override;
    // Frames the boss, if there is any other.
    void Select(const Shared::Services::RaidBossInfo& info);

private:
    Wired<Rect> _cellCursor{this, "_cellCursor", Optional};
};
