#include "features/characters/top/CharacterProfilePresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "features/characters/CharacterDebugStarterBase.h"
#include "features/characters/top/CharacterAbstractView.h"
#include "ui/effects/TextureExtensions.h"

class CharacterProfileDebugStarter : public CharacterDebugStarterBase<CharacterProfilePresenter> {};

REGISTER_COMPONENT(CharacterProfilePresenter, StandardSceneBase);
REGISTER_COMPONENT(CharacterProfileDebugStarter);

Task<> CharacterProfilePresenter::InitializeInternalAsync()
{
    const CharacterMaster* character = _context->Character();
    _titleHeaderModule->UpdateData(CommonTextType::Character, CommonTextType::Profile);
    ShowTexture(character->ProfileImagePath(), _background);
    _characterAbstractView->SetData(character);
    for (std::size_t index = 0; index < _answers.size(); ++index)
        _answers[index]->SetText(index < character->ProfileAnswers.size() ? character->ProfileAnswers[index] : "-");
    return {};
}
