#include "ui/cards/CardIcon.h"

#include "engine/app/Clock.h"
#include "engine/motion/ClipPlayer.h"
#include "master/cards/CardMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/ColorPreset.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/cards/CardFrame.h"
#include "ui/cards/CardStackCountIcon.h"
#include "ui/cards/RarityStarIcon.h"
#include "ui/effects/ShinyEffect.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/items/ItemDetails.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(CardIcon);

using MatchType = EventSpecificBonusMaster::MatchType;

namespace {

// Returns what the icon shows when cards are sorted by `type`. This is the value of that type, or the card's level if
// the value is not a number or already has its own place on the icon, as the rarity has.
CardParameterType ShownType(CardParameterType type)
{
    using enum CardParameterType;
    constexpr std::array SortTypeToShowLevel{CardLevel, AcquisitionDate, Rarity, SkillName, CharacterId, StackCount};
    return std::ranges::count(SortTypeToShowLevel, type) > 0 ? CardLevel : type;
}

} // namespace

Task<> CardIcon::SetDataAsync(std::shared_ptr<Shared::Objects::Card> card, Settings settings)
{
    SetDataWithoutPicture(std::move(card), settings);
    return LoadPictureAsync();
}

void CardIcon::SetDataWithoutPicture(std::shared_ptr<Shared::Objects::Card> card, Settings settings)
{
    // Another player's card may be missing in the tables of this device, if the latest update could not be downloaded.
    // The icon is then empty.
    if (card && !card->IsKnown())
        card = nullptr;
    if (card != _card) {
        TextureExtensions::StopLoading(_icon);
        _icon->SetTexture(nullptr);
    }
    _card = std::move(card);
    PlayShinyEffect(MatchType::None);
    _icon->SetActive(_card != nullptr);
    if (!_card)
        return;

    _settings = settings;
    _parameterDisplay->SetActive(settings.ShowParameter);
    if (settings.ShowParameter)
        ShowParameter();

    _frame->Show(_card->Master());
    _attributeIcon->Show(*_card);
    _rarityIcon->Show(*_card);
    _unitLogo->Show(*_card);
    for (int index = 0; index < _stackCountIcons.Count(); ++index)
        _stackCountIcons[index]->Render(std::max(0, _card->StackCount - index));
}

Task<> CardIcon::LoadPictureAsync()
{
    return _card ? TextureExtensions::BindAsync(_card->LoadIconImageAsync(_textureSize), _icon) : Task<>();
}

void CardIcon::PlayShinyEffect(MatchType matchType)
{
    _attributeHighlightEffect->SetActive(matchType == MatchType::Attribute || matchType == MatchType::All);
    _shinyEffect->SetActive(false);
    _shining.Cancel();
    if (matchType == MatchType::Character || matchType == MatchType::All)
        ShineOnPictureAsync(_shining.Renew()).Forget();
}

Task<> CardIcon::ShineOnPictureAsync(CancelToken token)
{
    const double askedAt = Clock::Time();
    co_await Until(this, [this] { return _icon->GetTexture() != nullptr; }, token);
    _shinyEffect->SetInitialPlayDelay(static_cast<float>(askedAt - Clock::Time()));
    _shinyEffect->SetActive(true);
}

void CardIcon::OnWake()
{
    _button->OnHold().Subscribe(this, [this] {
        if (_card && _settings.ShowDetailOnHold)
            ItemDetails::ShowCardAsync(_card).Forget();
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
