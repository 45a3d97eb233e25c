#include "framework/adv/view/ADVViewCharacter.h"

#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVPlayParams.h"
#include "framework/adv/ADVTable.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewCharacter, ADVViewObjectBase);

Task<> ADVViewCharacter::InitializeAsync(ADVCharacterParam characterParam)
{
    _characterName = characterParam.characterName;
    if (!ADVTable::CharacterId().contains(_characterName))
        co_return;

    const std::string bodyName =
        fmt::format("{:03}_{:02}", ADVTable::CharacterId().at(_characterName), characterParam.bodyId);
    const std::shared_ptr<Picture> body =
        co_await ADVAssetLoader::LoadAsync<Picture>(ImagePrefix() + bodyName + ".png");
    if (!body)
        throw std::runtime_error("There is no picture of the body " + bodyName);
    _bodyImage->SetPicture(body);
    _bodyImage->NativeSize();
    BodyId = characterParam.bodyId;

    if (!ADVTable::FaceId().contains(characterParam.faceName))
        throw std::runtime_error("There is no face " + characterParam.faceName);
    const std::shared_ptr<Picture> face = co_await ADVAssetLoader::LoadAsync<Picture>(
        fmt::format("{}{}_{:02}.png", ImagePrefix(), bodyName, ADVTable::FaceId().at(characterParam.faceName)));
    if (face) {
        if (!ADVTable::CharacterFacePosition().contains(bodyName))
            throw std::runtime_error("character_face_position.txt has no position for the face of " + bodyName);
        _faceImage->SetPicture(face);
        _faceImage->NativeSize();
        _faceImage->GetRect()->SetPosition(ADVTable::CharacterFacePosition().at(bodyName));
        FaceName = characterParam.faceName;
    }
    _faceImage->SetActive(face != nullptr);
}

void ADVViewCharacter::SetSpeackerBrightness(const std::string& characterName)
{
    const bool isLit = characterName.empty() || characterName == _characterName;
    if (isLit)
        GetNode()->MoveLast();
    const Color color = isLit ? Color::White : Color{0.5f, 0.5f, 0.5f, 1};
    const CancelToken token = _dimCanceller.Renew();
    for (const Ref<Image>& part : _partsList)
        Animate(this, Animated::ColorOf(part), color, AtViewSpeed(0.2f), {.token = token}).Forget();
}

Task<> ADVViewCharacter::FadeAsync(FadeType fadeType, float duration)
{
    _dimCanceller.Cancel();
    for (const Ref<Image>& part : _partsList)
        part->SetColor(Color::White);
    return ADVViewObjectBase::FadeAsync(fadeType, duration);
}

Task<> ADVViewCharacter::ShakeAsync(float power, float duration, bool loop)
{
    if (!loop || duration <= 0)
        return ADVViewObjectBase::ShakeAsync(power, duration, loop);
    StartShake(power, duration, TweenOptions::Endless).Forget();
    return {};
}

} // namespace Orvel::ADV
