#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/characters/clothes/ClothSaveData.h"
#include "features/characters/clothes/Wardrobe.h"
#include "ui/lists/SelectableListItemViewBase.h"

struct CharacterClothSelectListContext {
    // Called before a popup of the grid opens another screen. That screen is only opened if this function returns true.
    std::function<Task<bool>()> LoadSceneConfirmer;
    ClothSaveData SaveData = ClothSaveData::Load();
};

// A cell of the costume grid. It shows a small figure of the character in the costume.
class CharacterClothSelectListCell
    : public SelectableListItemViewBase<CharacterClothSelectData, std::shared_ptr<CharacterClothSelectListContext>> {
public:
    void UpdateData(const CharacterClothSelectData& data) override;

protected:
    void OnWake() override;

private:
    void ShowCard();

    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Node[]> _statusObjects{this, "_statusObjects"}; // indexed by CharacterClothSelectStatus
    Wired<Button> _infoButton{this, "_infoButton"};
    Wired<Node> _newBadge{this, "_newBadge"};
    const CardMaster* _card = nullptr;
};
