#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

class AnimationSequencer;
class GachaRouletteItemListView;
class StockIcon;
struct GachaDrawMaster;
struct GachaRouletteMaster;

// The roulette of a gacha that is drawn in steps. It shows what can be won. After a draw, the disk turns and stops at
// the effect that the server has chosen.
class GachaRoulettePanel : public Component {
public:
    using Roulettes = std::vector<const GachaRouletteMaster*>;

    static bool HasRoulette(const std::vector<const GachaDrawMaster*>& steps);
    static int TotalSteps(const std::vector<const GachaDrawMaster*>& steps);
    static Roulettes RoulettesOf(const std::vector<int>& ids);

    void Show(const GachaDrawMaster* step, int totalSteps, const Roulettes& won);
    // Completes when the prize has moved to its place in the list.
    Task<> SpinAsync(const GachaDrawMaster* step, int totalSteps, const GachaRouletteMaster* hit);

protected:
    void OnWake() override;

private:
    void AddSlot(const GachaRouletteMaster* roulette, int totalSteps, float turn);
    Task<> ShowHitImageAsync(int totalSteps);
    // Turns the disk three times, and then on to this slot.
    Task<> TurnDiskAsync(int slot, int slotCount);

    Wired<Node> _disk{this, "_disk"};
    Wired<Node> _diskItemBase{this, "_diskItemBase"};
    Wired<Node> _diskLineBase{this, "_diskLineBase"};
    Wired<Label> _diskAttention{this, "_diskAttention"};
    Wired<TextureImage> _hitImage{this, "_hitImage"};
    Wired<GachaRouletteItemListView> _itemList{this, "_itemList"};
    Wired<Button> _closeButton{this, "_closeButton"};
    Wired<Button> _spinButton{this, "_spinButton"};
    Wired<AnimationSequencer> _animation{this, "_animation"};
    Wired<StockIcon> _popupIcon{this, "_popupIcon"};
    Wired<Label> _popupItemName{this, "_popupItemName"};
    Wired<Label> _popupItemDescription{this, "_popupItemDescription"};
};
