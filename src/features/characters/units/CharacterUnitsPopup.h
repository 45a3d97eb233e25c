#pragma once

#include "features/characters/CharacterSceneContext.h"
#include "framework/popup/FullScreenPopupContentBase.h"

class PopupUnitCharactersCell;

namespace Engine {
class Grid;
}

// Lists the members of all bands. When the player chooses one, the current character screen is opened again for that
// character.
class CharacterUnitsPopup : public FullScreenPopupContentBase {
public:
    // Called when the player has chosen a character. When it returns false, nothing changes.
    using Confirmer = std::function<Task<bool>()>;

    using FullScreenPopupContentBase::ShowAsync;

    Task<> ShowAsync(std::shared_ptr<CharacterSceneContext> context, Confirmer loadSceneConfirmer = {});

private:
    Task<> SelectAsync(const CharacterMaster* character);

    Wired<PopupUnitCharactersCell> _unitCell{this, "_unitCell"};
    Wired<Grid> _content{this, "_content"};
    Wired<Rect> _scrollView{this, "_scrollView"};
    std::shared_ptr<CharacterSceneContext> _context;
    Confirmer _loadSceneConfirmer;
};
