#include "features/club/customize/ClubCustomizeDeckPowerView.h"

#include "engine/layout/Theme.h"
#include "features/events/specific/EventSpecificSelectSaveData.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/StringExtensions.h"
#include "ui/ColorPreset.h"

using namespace Shared::Objects;

REGISTER_COMPONENT(ClubCustomizeDeckPowerView);

namespace {

// The player's data, but with the effects of the given club deck instead of those of the club deck that is in use.
class PlayerWithClubDeck : public IParameterCalculable {
public:
    explicit PlayerWithClubDeck(int deckId) : _items(Player::Data->GetClub(deckId).Items) {}

    const CardMap& GetCards() const override { return Player::Data->GetCards(); }
    ClubItemMap GetClubEffectItems() const override { return _items; }
    ParameterLevelMap& GetParameterLevelMap() override { return Player::Data->GetParameterLevelMap(); }

private:
    ClubItemMap _items;
};

} // namespace

void ClubCustomizeDeckPowerView::Render(const ClubDeck& deck)
{
    PlayerWithClubDeck player(deck.DeckId);
    const ClubDeck& effective = Player::Data->ClubDecks.at(Player::Data->ClubEffectDeckId);
    _attention->GetNode()->Parent()->SetActive(effective.DeckId != deck.DeckId);
    _attention->SetText(Format(CommonTextType::ApplyClubItemEffectInLiveDescription, "",
                               Orvel::Extensions::UnableRichText(effective.Name)));

    const EventMaster* event = EventMaster::GetWithinAggregation();
    const IParameterBonusMaster* target = EventSpecificSelectSaveData::Load().Setlist();
    if (!target && event)
        target = RaidBossMaster::GetCurrent(event->Id);
    const int power = Player::Data->MainDeck()
                          .GetParameterDetail(player, EventSpecificBonusMaster::GetCurrentBonusMaster(), target)
                          .Total;
    if (_beforePower == 0) {
        _beforePower = power;
        _beforePowerText->SetNumber(power);
    }
    const int gain = power - _beforePower;
    _afterPowerText->SetNumber(power);
    _afterPowerText->SetColor(gain > 0   ? ColorPreset::ParameterUp
                              : gain < 0 ? ColorPreset::ParameterDown
                                         : Color::White);
    _diffText->SetText(gain == 0 ? "(0)" : fmt::format("({:+})", gain));
}
