#include "framework/adv/character/Live2DCharacterManager.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/Clone.h"
#include "engine/layout/Layouts.h"
#include "engine/tasks/Workers.h"
#include "framework/adv/character/Live2DAssetLoader.h"

namespace Orvel::Addons::Live2D {
namespace {

constexpr float PositionTolerance = 0.01f;

Task<std::shared_ptr<const PuppetData>> ParseAsync(std::string text)
{
    return OnWorker([text = std::move(text)] { return std::make_shared<const PuppetData>(PuppetData::Parse(text)); });
}

} // namespace

REGISTER_COMPONENT(Live2DCharacterManager);

Task<Ref<Live2DCharacterController>> Live2DCharacterManager::CreateCharacterAsync(std::string characterName,
                                                                                  std::string templateName,
                                                                                  std::string voiceCueSheet,
                                                                                  CancelToken token)
{
    if (GetCharacter(characterName))
        co_return nullptr;
    std::optional<std::string> text = co_await Live2DAssetLoader::LoadAsync<std::string>(templateName);
    if (!text || token.IsCancelled())
        co_return nullptr;
    const auto [data, parts] = co_await WhenAll(ParseAsync(std::move(*text)),
                                                Live2DAssetLoader::LoadAsync<Texture>(templateName + PictureEnding));
    if (!parts || token.IsCancelled() || GetCharacter(characterName))
        co_return nullptr;

    _characterControllerDic.erase(characterName);
    co_return _characterControllerDic[characterName] = Assemble(templateName, data, parts, std::move(voiceCueSheet));
}

Ref<Live2DCharacterController> Live2DCharacterManager::Assemble(const std::string& name,
                                                                std::shared_ptr<const PuppetData> data,
                                                                std::shared_ptr<Texture> parts,
                                                                std::string voiceCueSheet)
{
    const auto character =
        Instantiate(Layouts::Load<Live2DCharacterController>("CharacterModel"), _characterModelContainer);
    character->GetNode()->SetName(name);
    character->GetNode()->SetLayer(LayerNamed(Live2DCharacterCrossFader::LayerName), Reach::Branch);
    character->Model()->Initialize(std::move(data), std::move(parts));
    character->Initialize(std::move(voiceCueSheet));
    character->SetActive(false);

    const Ref<TextureImage> display = Clone(Ref<TextureImage>(_characterDisplayBase), GetNode());
    character->CrossFader()->CreateRenderTexture(display, _characterModelContainer);
    character->CrossFader()->SetOpacity(0);
    return character;
}

Ref<Live2DCharacterController> Live2DCharacterManager::GetCharacter(const std::string& charaName) const
{
    const auto* character = _characterControllerDic.Find(charaName);
    return character && *character && !charaName.empty() ? *character : nullptr;
}

Ref<Live2DCharacterController> Live2DCharacterManager::GetCharacterFromPosition(float positionX) const
{
    for (const auto& character : CharacterControllers()) {
        if (character->GetNode()->IsActive() && std::abs(character->PositionX() - positionX) < PositionTolerance)
            return character;
    }
    return nullptr;
}

std::vector<Ref<Live2DCharacterController>> Live2DCharacterManager::CharacterControllers() const
{
    auto characters = _characterControllerDic.Values();
    std::erase_if(characters, [](const auto& character) { return !character; });
    return characters;
}

Task<> Live2DCharacterManager::RemoveCharacterAsync(const std::string& charaName, float fadeTime)
{
    const auto character = GetCharacter(charaName);
    return character ? character->HideAsync(fadeTime, true) : Task<>();
}

Task<> Live2DCharacterManager::RemoveAllCharactersAsync(float fadeTime, CancelToken token)
{
    std::vector<Task<>> removals;
    for (const auto& character : CharacterControllers())
        removals.push_back(character->HideAsync(fadeTime, true, token));
    return WhenAll(std::move(removals));
}

float Live2DCharacterManager::CanvasWidth() const
{
    return _canvasRectTransform->Width();
}

float Live2DCharacterManager::CanvasHeight() const
{
    return _canvasRectTransform->Height();
}

float Live2DCharacterManager::CharacterDisplayPositionY() const
{
    return _characterDisplayBase->GetRect()->Position().y;
}

} // namespace Orvel::Addons::Live2D
