#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

class GachaBonusGauge;
class GachaButtonStockView;
class GachaDrawData;
struct GachaDrawMaster;

// The base of the two views with the buttons below the results, one for ordinary draws and one for auditions.
class GachaResultFooterBaseView : public Component {
public:
    virtual void Initialize(const GachaDrawData& draw);

    Ref<Button> OkButton() const { return _okButton; }

    // Whether the player can make the same draw again. `limitCount` is how often the player has made this draw, and
    // `drawLimit` is how often the draw is allowed. For a draw without a limit, `limitCount` is always 0. In the
    // tutorial, this function returns false.
    static bool CanDrawNext(int limitCount, int drawLimit);

private:
    Wired<Button> _okButton{this, "_okButton"};
    Wired<Button> _gachaDetailButton{this, "_gachaDetailButton"};
};

// The button that makes the same draw again. It shows the price.
class GachaResultOneMoreButtonView : public Component {
public:
    void Render(const GachaDrawMaster* draw);
    Ref<Button> GetButton() const { return _button; }

private:
    Wired<TextureImage> _consumeItemIcon{this, "_consumeItemIcon"};
    Wired<Label> _consumeAmountText{this, "_consumeAmountText"};
    Wired<Button> _button{this, "_button"};
};

class GachaResultFooterNormalView : public GachaResultFooterBaseView {
public:
    void Initialize(const GachaDrawData& draw) override;
    void ShowSelectBonus(const GachaDrawData& draw);

    Ref<Button> OneMoreButton() const { return _oneMoreButton->GetButton(); }

private:
    Wired<GachaResultOneMoreButtonView> _oneMoreButton{this, "_oneMoreButton"};
    Wired<Node> _gachaGauges{this, "_gachaGauges"};
    Wired<GachaBonusGauge> _bonusGauge{this, "_bonusGauge"};
    Wired<GachaBonusGauge> _selectableCardBonusGauge{this, "_selectableCardBonusGauge"};
};

// The buttons below the results of an audition. The OK button draws the next candidate. After the last draw, it keeps
// the candidate that is shown.
class GachaResultFooterAuditionView : public GachaResultFooterBaseView {
public:
    void Initialize(const GachaDrawData& draw) override;

    Ref<Button> ResultListButton() const { return _gachaResultList; }

private:
    Wired<Label> _textOkButton{this, "_textOkButton"};
    Wired<GachaButtonStockView> _okButtonStockView{this, "_okButtonStockView"};
    Wired<Label> _textNotice{this, "_textNotice"};
    Wired<Button> _gachaResultList{this, "_gachaResultList"};
};
