#include "features/cards/illust/PremiumCard.h"

#include "assets/caches/TextureCache.h"
#include "engine/puppet/Puppet.h"
#include "features/cards/illust/PremiumCardCharacterOutline.h"
#include "framework/adv/character/FigureTarget.h"
#include "framework/adv/character/Live2DAssetLoader.h"
#include "framework/adv/character/Live2DCharacterManager.h"
#include "master/cards/CardMaster.h"
#include "ui/effects/Autograph.h"

REGISTER_COMPONENT(PremiumCard);

void PremiumCard::Initialize(const Shared::Objects::Card& card)
{
    _card = card;
    _card.IllustType = CardIllustType::MaxLimitBreak;
    GetNode()->SetName(std::to_string(card.Id));
    _camera->SetEnabled(false);

    const UnitMaster* unit = card.Master()->Character()->Unit();
    for (int index = 0; index < _lights.Count(); ++index) {
        const auto color = ParseColor(index % 2 == 0 ? unit->MainColorCode : unit->SubColorCode);
        _lights[index]->SetColor(color.value_or(Color::White).WithAlpha(_lights[index]->Alpha()));
    }
}

Task<std::shared_ptr<Texture>> PremiumCard::LoadAsync()
{
    if (!_rendererTexture && !_building.IsRunning())
        _building = BuildAsync();
    co_await _building;
    co_return _rendererTexture;
}

Task<> PremiumCard::BuildAsync()
{
    if (!co_await ShowOwnSceneAsync() && !co_await ShowStillPicturesAsync())
        co_return;
    const int height = std::min(Orvel::Addons::Live2D::FigureTargetHeight(), RenderTextureHeight);
    _rendererTexture = std::make_shared<RenderTexture>(RenderTextureWidth * height / RenderTextureHeight, height);
    _camera->SetTarget(_rendererTexture);
    _camera->SetEnabled(true);
    SignAsync().Forget();
}

// Adds the character's signature. If it cannot be loaded, the card is shown without it.
Task<> PremiumCard::SignAsync()
{
    const auto signature = co_await Outcome(TextureCache::Instance().GetOrLoadAsync(
        fmt::format("ondemand/signature/signature_{:03}.png", _card.Master()->CharacterPrimaryKey)));
    if (!signature || !*signature)
        co_return;
    _autograph->SetSignature(*signature);
    _autograph->SetActive(true);
    _autograph->Write();
}

// The signature is written anew each time that the scene becomes visible.
void PremiumCard::OnActive()
{
    if (_autograph->GetNode()->IsActive())
        _autograph->Write();
}

Task<bool> PremiumCard::ShowOwnSceneAsync()
{
    using namespace Orvel::Addons::Live2D;
    const std::string name = fmt::format("premium_card_{:09}", _card.Id);
    const std::optional<std::string> text = co_await Live2DAssetLoader::LoadAsync<std::string>(name);
    if (!text)
        co_return false;
    const auto parts = co_await Live2DAssetLoader::LoadAsync<Texture>(name + Live2DCharacterManager::PictureEnding);
    if (!parts)
        co_return false;
    _puppet->Initialize(std::make_shared<const PuppetData>(PuppetData::Parse(*text)), parts);
    _stillPictures->SetActive(false);
    co_return true;
}

Task<bool> PremiumCard::ShowStillPicturesAsync()
{
    const auto illustration = co_await _card.LoadCardImageAsync();
    if (!illustration)
        co_return false;
    _background->SetTexture(illustration);
    // If the separate figure cannot be loaded, the scene is shown without it, because the illustration contains the
    // figure too.
    const auto figure = co_await Outcome(_card.LoadTransparentImageAsync());
    if (figure && *figure)
        _character->Show(*figure);
    co_return true;
}
