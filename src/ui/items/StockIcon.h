#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "shared/objects/Reward.h"
#include "ui/buttons/HoldButton.h"
#include "ui/effects/UISoftMaskImage.h"

struct GachaRouletteMaster;

// The icon of anything that can be given but a card, with an amount if wanted. A long press tells more about it.
class StockIcon : public Component {
public:
    Event<>& OnClick() { return _button->OnClick; }

    // Done when the picture is in place. The amount stays as it is. Fails when the row that names it is missing.
    Task<> SetIconAsync(int id, bool holdShowDetail = true, RewardCategory category = RewardCategory::Stock);
    // A slot of a gacha's roulette; one that gives a stock shows its amount.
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
    int _itemsShown = 0; // Tells a slow load that it has been overtaken.
};
