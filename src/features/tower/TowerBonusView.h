#pragma once

#include "engine/graphics/Shape.h"
#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "shared/helpers/CommonTextType.h"
#include "ui/cards/CardIcon.h"

class AttributeIcon;
struct TowerMaster;

class TowerCharacterBonus : public Component {
public:
    void SetBonusData(int characterId, int bonusValue);

private:
    Wired<TextureImage> _characterFaceIcon{this, "_characterFaceIcon"};
    Wired<Label> _characterName{this, "_characterName"};
    Wired<Label> _bonusParam{this, "_bonusParam"};
};

class TowerAttributeBonus : public Component {
public:
    void SetBonusData(int attributeId, int bonusValue);

private:
    Wired<Shape> _backgroundImage{this, "_backgroundImage"};
    // One color for each attribute, beginning with attribute 1.
    Setting<std::vector<Color>> _styleColors{this, "_styleColors"};
    Wired<AttributeIcon> _typeIcon{this, "_typeIcon"};
    Wired<Label> _styleText{this, "_styleText"};
    Wired<Label> _bonusParam{this, "_bonusParam"};
};

class TowerCardBonus : public Component {
public:
    void SetBonusData(int cardId, CardIcon::Settings iconSettings, int bonusValue);

private:
    Wired<CardIcon> _cardIcon{this, "_cardIcon"};
    Wired<Label> _bonusParam{this, "_bonusParam"};
};

// Lists the bonuses that a tower gives to certain characters, attributes and cards. Empty when the tower has none.
class TowerBonusView : public Component {
public:
    // Call it once.
    void SetData(const TowerMaster* master);

private:
    void CreateTitle(CommonTextType title);

    Wired<Node> _content{this, "_content"};
    Wired<Label> _bonusTitle{this, "_bonusTitle"};
    Wired<TowerCharacterBonus> _characterBonus{this, "_characterBonus"};
    Wired<TowerAttributeBonus> _attributeBonus{this, "_attributeBonus"};
    // The parent of this template is a grid for the cards. The grid is hidden when the tower has no bonuses for cards.
    Wired<TowerCardBonus> _cardBonus{this, "_cardBonus"};
};
