#include "features/characters/CharacterSceneContext.h"

#include "framework/scene/SceneManager.h"

void CharacterSceneContext::UpdateCharacter(const CharacterMaster* newCharacter)
{
    _character = newCharacter;
    SceneManager::ReloadActiveSceneAsync().Forget();
}
