#include "features/cards/decks/DeckView.h"

#include "assets/sound/SoundExtensions.h"
#include "core/Numbers.h"
#include "features/cards/decks/DeckEventView.h"
#include "features/cards/decks/DeckPowerView.h"
#include "features/club/items/ClubItemDetailPopUp.h"
#include "features/events/specific/EventSpecificSelectView.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "master/cards/ParameterMasters.h"
#include "master/characters/ExpMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"
#include "ui/cards/CardIcon.h"

REGISTER_COMPONENT(DeckView);

using Shared::Objects::Deck;

namespace {

// Returns the text that tells which player rank unlocks the slot. The text is empty if no rank unlocks it.
std::string UnlockTextOf(int slot)
{
    const int supportCount = slot - Deck::MainCardInDeckCount + 1;
    const auto rows = UserExpMaster::Where([&](const auto* row) { return row->DeckSupportCardNum >= supportCount; });
    if (rows.empty())
        return {};
    return Format(CommonTextType::UnlockWhenPlayerRankAbove, std::ranges::min(rows, {}, &UserExpMaster::Level)->Level);
}

} // namespace

void DeckView::Initialize(bool isOwnDeck, std::shared_ptr<Shared::Objects::IParameterCalculable> calculateData,
                          bool showEventParameterBonus, const IParameterBonusMaster* parameterBonusMaster)
{
    _isOwnDeck = isOwnDeck;
    _calculateData = std::move(calculateData);
    _showEventParameterBonus = showEventParameterBonus;
    _parameterBonusMaster = parameterBonusMaster;
    _eventBonus = _eventView->GetNode()->IsActive() ? EventSpecificBonusMaster::GetCurrentBonusMaster() : nullptr;
    _hasEventBonus = showEventParameterBonus && _eventBonus && _eventBonus->HasAnyParameterBonus();
    _eventView->SetData(_eventBonus);
    OfferTargets();
    // The player can upgrade club items in a popup over this screen. This changes the deck's power, so the power is
    // shown anew.
    ClubItemDetailPopUp::OnUpdate().Subscribe(this, [this] {
        if (!_deck.CardIds.empty())
            ShowPower();
    });

    for (int slot = 0; slot < _cardIcons.Count(); ++slot)
        SoundExtensions::AddSE(_cardIcons[slot]->OnClick()).Add(this, [this, slot] { TapAsync(slot).Forget(); });
}

// Lets the player choose the boss or the set list for which the deck's power is calculated. Some events have several
// bosses or set lists, each with a bonus for different characters.
void DeckView::OfferTargets()
{
    const EventMaster* event = EventMaster::GetWithinAggregation();
    const int kind = event ? std::to_underlying(event->Type) : 0;
    if (kind >= _eventSpecificSelectViews.Count() || !_eventSpecificSelectViews[kind])
        return;
    const auto view = _eventSpecificSelectViews[kind];
    view->SetActive(true);
    view->OnChangeSpecific().Subscribe(this, [this](const IParameterBonusMaster* target) {
        _parameterBonusMaster = target;
        if (!_deck.CardIds.empty())
            ShowDeck(_deck);
    });
    view->InitializeAsync(event, _parameterBonusMaster).RunInBackground();
}

void DeckView::InitializeGauge(float maxValue, const DeckPowerGauge::Marks& marks)
{
    _gaugeView->SetScales(maxValue, marks);
}

void DeckView::ShowDeck(const Deck& deck)
{
    _deck = Deck(deck);
    _maxNumber = _isOwnDeck ? Player::GetMaxDeckCardNum() : static_cast<int>(deck.CardIds.size());
    for (int slot = 0; slot < _cardIcons.Count(); ++slot)
        ShowSlot(slot, At(deck.CardIds, slot));
    ShowPower();
}

void DeckView::ShowPower()
{
    const auto detail = _deck.GetParameterDetail(*_calculateData, _showEventParameterBonus ? _eventBonus : nullptr,
                                                 _parameterBonusMaster);
    _powerView->SetData(detail, _showWithoutEvent && _hasEventBonus);
    if (_gaugeView)
        _gaugeView->SetData(detail);
    ShowBonusLabels();
}

void DeckView::ShowSlot(int slot, int cardId)
{
    const auto card = Orvel::Extensions::GetOrDefault(_calculateData->GetCards(), cardId);
    _cardIcons[slot]->SetDataAsync(card).Forget();
    _emptyIcons[slot]->SetPicture(card ? nullptr : slot < _maxNumber ? *_emptySprite : *_lockedSprite);
    if (card && slot < Deck::MainCardInDeckCount && _eventBonus)
        _cardIcons[slot]->PlayShinyEffect(_eventBonus->GetMatchType(card->Master()));
}

void DeckView::ShowBonusLabels()
{
    const auto* target = dynamic_cast<const IEventTargetMaster*>(_parameterBonusMaster);
    const bool hasTargetBonus = target && target->CharacterMatchParameterBonus()->Value > 0;
    for (const Ref<Node>& object : _eventBonusObjects)
        object->SetActive(_hasEventBonus);
    for (const Ref<Node>& object : _otherBonusObjects)
        object->SetActive(hasTargetBonus);
    for (const Ref<Label>& label : _otherBonusLabels) {
        if (hasTargetBonus)
            label->SetText(EnumText(target->Aggregation()->Event()->Type));
    }
}

Task<> DeckView::TapAsync(int slot)
{
    if (slot >= _maxNumber)
        return Popup(CommonTextType::SupportMemberLocked).ShowOkPopupAsync(UnlockTextOf(slot));
    _onTapCardIcon.Emit({_cardIcons[slot], slot});
    return {};
}
