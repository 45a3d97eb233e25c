#pragma once

#include "engine/graphics/TextureImage.h"
#include "features/characters/clothes/ClothSaveData.h"
#include "features/characters/clothes/Wardrobe.h"
#include "ui/lists/SelectableListItemViewBase.h"

// What all cells of the grid share.
struct CharacterClothSelectListContext {
    // Asked before the player leaves by a dialog of the grid; false stays.
    std::function<Task<bool>()> LoadSceneConfirmer;
    ClothSaveData SaveData = ClothSaveData::Load();
};

// One costume, worn by a small figure.
class CharacterClothSelectListCell
    : public SelectableListItemViewBase<CharacterClothSelectData, std::shared_ptr<CharacterClothSelectListContext>> {
public:
    void UpdateData(const CharacterClothSelectData& data) override;

protected:
    void OnWake() override;

private:
    void ShowCard();

    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Node[]> _statusObjects{this, "_statusObjects"}; // by CharacterClothSelectStatus
    Wired<Button> _infoButton{this, "_infoButton"};
    Wired<Node> _newBadge{this, "_newBadge"};
    const CardMaster* _card = nullptr;
};
