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
    Setting<std::vector<Color>> _styleColors{this, "_styleColors"}; // from attribute 1 on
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

// What a tower adds to the cards that suit it. It is empty for a tower without bonuses.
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
    Wired<TowerCardBonus> _cardBonus{this, "_cardBonus"}; // It lies in a grid of its own.
};
