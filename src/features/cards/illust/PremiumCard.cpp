#include "features/cards/illust/PremiumCard.h"

#include "features/cards/illust/PremiumCardCharacterOutline.h"
#include "master/cards/CardMaster.h"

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
    const auto illustration = co_await _card.LoadCardImageAsync();
    if (!illustration)
        co_return;
    _background->SetTexture(illustration);
    // The scene does without a figure that cannot be had: the illustration has it too.
    const auto figure = co_await Outcome(_card.LoadTransparentImageAsync());
    if (figure && *figure)
        _character->Show(*figure);

    _rendererTexture = std::make_shared<RenderTexture>(RenderTextureWidth, RenderTextureHeight);
    _camera->SetTarget(_rendererTexture);
    _camera->SetEnabled(true);
}
