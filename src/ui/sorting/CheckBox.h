#pragma once

#include "engine/graphics/Image.h"
#include "engine/widgets/Toggle.h"

namespace Engine {
class Label;
}
class AttributeIcon;
class RarityStarIcon;
class UnitLogo;

// The check box of one filter, labelled with a text or a picture.
class CheckBox : public Component {
public:
    Stream<bool> OnValueChanged() const { return _toggle->State().Skip(1); }
    bool IsOn() const { return _toggle->IsOn(); }
    void SetIsOnWithoutNotify(bool isOn) { _toggle->SetSilently(isOn); }
    // Makes OnValueChanged() emit the current state. Call it after SetIsOnWithoutNotify() to report the change later.
    void Notify() { _toggle->OnChanged.Invoke(IsOn()); }

    void SetText(std::string_view text);
    // These three functions show a picture in place of the text from SetText(). ShowAttribute() also shows the name of
    // the attribute, in a label of its own. If the unit has no logo, or if `rarity` is not a number, the text stays and
    // no picture is shown.
    void ShowUnitLogo(std::string_view unitName);
    void ShowAttribute(std::string_view attributeName);
    void ShowRarity(std::string_view rarity);

    void SetAsRadioButton(Ref<ToggleGroup> group);

private:
    Wired<Label> _text{this, "_text"};
    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<UnitLogo> _unitLogo{this, "_unitLogo"};
    Wired<AttributeIcon> _attributeIcon{this, "_attributeIcon"};
    Wired<Label> _attributeText{this, "_attributeText"};
    Wired<RarityStarIcon> _rarityStarIcon{this, "_rarityStarIcon"};
    Wired<Image> _toggleFrame{this, "_toggleFrame"};
    Wired<Image> _toggleCheck{this, "_toggleCheck"};
    Setting<std::shared_ptr<Picture>> _radioBottunFrame{this, "_radioBottunFrame"};
    Setting<std::shared_ptr<Picture>> _radioButtonCheck{this, "_radioButtonCheck"};
};
