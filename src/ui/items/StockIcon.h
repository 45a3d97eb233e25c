#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "shared/objects/Reward.h"
#include "ui/buttons/HoldButton.h"
#include "ui/effects/UISoftMaskImage.h"

struct GachaRouletteMaster;

// The icon of any reward except cards. It may also show an amount. A long press can show details.
class StockIcon : public Component {
public:
    Event<>& OnClick() { return _button->OnClick; }

    // The task ends when the picture is shown. It fails when a stock, club item, song or card is missing in the tables.
    // The amount on the icon does not change.
    Task<> SetIconAsync(int id, bool holdShowDetail = true, RewardCategory category = RewardCategory::Stock);
    // Shows a slot of a gacha's roulette. When the slot gives a stock, its amount is shown too.
    Task<> SetIconAsync(const GachaRouletteMaster* master, int totalSteps, bool holdShowDetail = true);

    void SetNumText(int num);
    void HideNumText();

protected:
    void OnWake() override;

private:
    using HoldAction = std::function<Task<>()>;

    static HoldAction DetailOf(RewardCategory category, int id);
    void BeginItem(HoldAction holdAction);
    Task<> ShowCardStackAsync(int cardId);

    Wired<TextureImage> _iconImage{this, "_iconImage"};
    Wired<Label> _itemNum{this, "_itemNum"};
    Wired<HoldButton> _button{this, "_button"};
    Wired<UISoftMaskImage> _cardStackImage{this, "_cardStackImage"};
    Wired<TextureImage> _cardStackCoverImage{this, "_cardStackCoverImage"};
    Setting<std::shared_ptr<Texture>> _cardStackBaseTexture{this, "_cardStackBaseTexture"};
    HoldAction _holdAction;
    // Counts the calls of SetIconAsync(), so that a slow load can detect that there has been a newer call.
    int _itemsShown = 0;
};
