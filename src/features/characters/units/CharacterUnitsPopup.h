#pragma once

#include "features/characters/CharacterSceneContext.h"
#include "framework/popup/FullScreenPopupContentBase.h"

class PopupUnitCharactersCell;

namespace Engine {
class Grid;
}

// Everybody by band. A choice opens the current character screen anew for them.
class CharacterUnitsPopup : public FullScreenPopupContentBase {
public:
    // Asked after a choice; false stays.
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
