#include "features/cards/decks/DeckEventView.h"

#include "engine/layout/CloneShown.h"
#include "engine/layout/Layouts.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/ui/OnPress.h"
#include "master/cards/ParameterMasters.h"
#include "master/cards/RarityMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/TransformExtensions.h"

REGISTER_COMPONENT(DeckEventView);

void DeckEventView::SetData(const EventSpecificBonusMaster* master)
{
    const EventMaster* event = master ? master->Event() : EventMaster::GetWithinAggregation();
    OfferTipsOf(event);
    _enableObject->SetActive(master != nullptr);
    _disableText->SetActive(!master);
    if (master)
        ShowBonus(master);
    else
        _disableText->SetText(GetText(event ? CommonTextType::NoEventSpecificEffect : CommonTextType::OutOfEventDate));
}

void DeckEventView::SetData(const EventMedleySetlistMaster* setlistMaster)
{
    SetActive(!setlistMaster->SpecificBonusCharacterIds.empty());
    ShowCharacters(setlistMaster->SpecificBonusCharacterIds);
}

void DeckEventView::SetData(const RaidBossMaster* raidBossMaster)
{
    SetActive(!raidBossMaster->SpecificBonusCharacterIds.empty());
    ShowCharacters(raidBossMaster->SpecificBonusCharacterIds);
}

void DeckEventView::ShowBonus(const EventSpecificBonusMaster* master)
{
    ShowCharacters(master->CharacterIds);

    const AttributeMaster* attribute = AttributeMaster::GetOrDefault(master->AttributeId);
    _attributeIcon->GetNode()->Parent()->SetActive(master->AttributeId > 0 && attribute);
    if (attribute) {
        _attributeIcon->Show(attribute->Id);
        _attributeName->SetText(attribute->Name);
    }

    _paramObject->SetActive(master->EventPointParameterBonusRate != 0);
    for (int index = 0; index < _paramIcons.Count(); ++index)
        _paramIcons[index]->SetActive(index == master->EventPointParameterBonusId);

    const bool hasAllMatch = master->AllMatchParameterBonus()->Value >= 1 || master->AllMatchPointBonusValue > 0;
    for (const Ref<Node>& object : _allMatchObjects)
        object->SetActive(hasAllMatch);
    Enlarge(!hasAllMatch);
}

void DeckEventView::ShowCharacters(const std::vector<int>& characterIds)
{
    TransformExtensions::DestroyChildren(_characterArea);
    if (_allCharacters) {
        _allCharacters->SetActive(characterIds.size() == CharacterMaster::Where([](const CharacterMaster* character) {
                                                             return character->HasCard();
                                                         }).size());
        if (_allCharacters->IsActive())
            return;
    }
    for (const int id : characterIds) {
        const Ref<TextureImage> icon = CloneShown(_characterBase, _characterArea->GetNode());
        ShowTexture(CharacterMaster::Get(id)->LoadCharacterIconImageAsync(), icon);
    }
}

// Enlarges the view, or restores its normal size. The larger view covers the place of a text about an extra bonus, for
// cards that match both the character and the attribute. So the view is enlarged only if there is no such bonus.
void DeckEventView::Enlarge(bool isEnlarged)
{
    constexpr float EnlargedCellWidth = 80;
    constexpr float EnlargedScale = 1.4f;
    constexpr Vector2 EnlargedShift{6, 0};

    if (!_placeInLayout)
        _placeInLayout = {_enableObject->Position(), _characterArea->CellSize()};
    const auto [position, cell] = *_placeInLayout;
    _characterArea->SetCellSize({isEnlarged ? EnlargedCellWidth : cell.x, cell.y});
    _enableObject->SetScale(isEnlarged ? EnlargedScale : 1);
    _enableObject->SetPosition(isEnlarged ? position + EnlargedShift : position);
}

// The info button shows only the last page of the event's tips, which explains the bonus.
void DeckEventView::OfferTipsOf(const EventMaster* event)
{
    if (!_infoButton)
        return;
    _infoPress.End();
    _infoButton->SetActive(event != nullptr);
    _infoPress = OnPress(this, _infoButton, [event] {
        return TipsPopUp::ShowAsync(CommonTextType::EventSpecificEffect, event->GetTipsPath(), false,
                                    [](std::vector<std::string>& pages) {
                                        if (!pages.empty())
                                            pages = {pages.back()};
                                    });
    });
}
