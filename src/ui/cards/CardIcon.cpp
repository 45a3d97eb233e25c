#include "ui/cards/CardIcon.h"

#include "core/Numbers.h"
#include "master/cards/CardMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/ColorPreset.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/cards/RarityStarIcon.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/ItemDetails.h"

REGISTER_COMPONENT(CardIcon);

using Shared::Objects::Card;

namespace {

// What is no number, or can be seen on the icon anyway, leaves its place to the level.
CardParameterType ShownType(CardParameterType type)
{
    using enum CardParameterType;
    constexpr std::array SortTypeToShowLevel{CardLevel, AcquisitionDate, Rarity, SkillName, CharacterId, StackCount};
    return std::ranges::count(SortTypeToShowLevel, type) > 0 ? CardLevel : type;
}

} // namespace

Task<> CardIcon::SetDataAsync(std::shared_ptr<Card> card, Settings settings, CancelToken token)
{
    _card = std::move(card);
    _icon->SetActive(_card != nullptr);
    if (!_card)
        co_return;

    _settings = settings;
    _parameterDisplay->SetActive(settings.ShowParameter);
    if (settings.ShowParameter)
        ShowParameter();

    const int rarity = _card->Master()->RarityPrimaryKey;
    const std::vector<std::shared_ptr<Picture>>& frames = _frameSpritesByRarity;
    _frame->SetPicture(At(frames, std::min(rarity, static_cast<int>(frames.size())) - 1));
    _attributeIcon->Show(_card->Master()->AttributePrimaryKey);
    _rarityIcon->Show(rarity, _card->LimitBreakCount);
    co_await TextureExtensions::BindAsync(_card->LoadIconImageAsync(Shared::Objects::CardIconTextureSize::Normal),
                                          _icon, token);
}

void CardIcon::OnWake()
{
    _button->OnHold().Subscribe(this, [this] {
        if (_card && _settings.ShowDetailOnHold)
            ItemDetails::ShowCardAsync(_card->Master()).Forget();
    });
}

void CardIcon::ShowParameter()
{
    const CardParameterType type = ShownType(_settings.ParameterType);
    const bool isLevel = type == CardParameterType::CardLevel;
    _levelLabel->SetActive(isLevel || type == CardParameterType::SkillLevel);
    _levelLabel->SetText(GetText(isLevel ? CommonTextType::Level : CommonTextType::SkillLevel));
    _parameter->SetNumber(std::get<int>(_card->GetParameter(type)));

    const Color color = _card->IsMaxParameter(type) ? ColorPreset::MaxParameter : Color::White;
    _levelLabel->SetColor(color);
    _parameter->SetColor(color);
}
