#include "features/characters/units/CharacterUnitsPopup.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Grid.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/CloneShown.h"
#include "engine/layout/Layouts.h"
#include "features/characters/Members.h"
#include "features/characters/units/PopupUnitCharactersCell.h"

REGISTER_COMPONENT(CharacterUnitsPopup, FullScreenPopupContentBase);

Task<> CharacterUnitsPopup::ShowAsync(std::shared_ptr<CharacterSceneContext> context, Confirmer loadSceneConfirmer)
{
    _context = std::move(context);
    _loadSceneConfirmer = std::move(loadSceneConfirmer);
    SetTitle(CommonTextType::CharacterSelect);

    const bool isUpright = Screen::Height() > Screen::Width();
    _content->SetColumns(isUpright ? 1 : 2);
    if (isUpright)
        _scrollView->SetWidth(_scrollView->Width() / 2);

    const auto onSelect = [this](const CharacterMaster* character) { SelectAsync(character).Forget(); };
    for (const UnitMaster* unit : UnitMaster::GetList()) {
        if (Members::Of(unit).empty())
            continue;
        const auto cell = CloneShown(_unitCell);
        cell->Initialize(unit, onSelect, _context->Character()->Id);
    }
    return ShowAsync(true);
}

Task<> CharacterUnitsPopup::SelectAsync(const CharacterMaster* character)
{
    if (_loadSceneConfirmer && !co_await _loadSceneConfirmer())
        co_return;
    HideAsync().Forget();
    _context->UpdateCharacter(character);
}
