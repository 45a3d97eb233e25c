#include "features/events/common/EventInfoView.h"

#include "master/cards/CardMaster.h"
#include "master/cards/RarityMaster.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EventInfoView);

using Shared::Objects::Card;

namespace {

// Returns a random card of the rarity SP whose character has a bonus against one of the current raid bosses. Returns
// null if there is no such card.
std::shared_ptr<Card> OpponentOfRaidBosses(const EventMaster* master)
{
    const auto bosses = RaidBossMaster::Where(
        [master](const RaidBossMaster* boss) { return boss->EventId == master->Id && boss->IsValidTerm(); });
    const CardMaster* chosen = Orvel::Extensions::RandomOrDefault(CardMaster::Where([&bosses](const CardMaster* card) {
        return card->Rarity()->HasOnlyUpgradedIllust() && std::ranges::any_of(bosses, [card](const auto* boss) {
                   return std::ranges::count(boss->SpecificBonusCharacterIds, card->CharacterPrimaryKey) > 0;
               });
    }));
    return chosen ? Card::CreatePerfectCard(chosen->Id, CardIllustType::LimitBreak) : nullptr;
}

std::shared_ptr<Card> CardOnScreenOf(const EventMaster* master)
{
    constexpr int EventWithOpponents = 40;
    std::shared_ptr<Card> opponent = master->Id == EventWithOpponents ? OpponentOfRaidBosses(master) : nullptr;
    return opponent ? opponent : CardDisplayMaster::GetRandom(master->Id);
}

} // namespace

void EventInfoView::SetData(const EventMaster* master, int points, std::optional<int> ranking)
{
    if (const auto card = CardOnScreenOf(master))
        ShowTexture(card->LoadTransparentImageAsync(), _character, LoadingLook::Transparent);
    ShowTexture(master->GetTitleLogoAsync(), _titleLogo, LoadingLook::Transparent);

    _openingPeriodText->SetText(master->GetEndDateInfo());
    _openingPeriodText->SetActive(master->IsOpeningTerm());
    _aggregationText->SetActive(master->IsCountingTerm());
    _resultText->SetActive(master->IsResultTerm());
    _rankingButton->SetInteractable(!master->IsCountingTerm());
    _points->SetNumber(points);
    SetRank(_ranking, ranking);
}

void EventInfoView::ShowLimitedRank(std::optional<int> rank, std::string_view pointName)
{
    _limitedRankingParent->SetActive(true);
    SetRank(_limitedRanking, rank);
    _limitedRankingName->SetText(Format(CommonTextType::RankingOf, pointName));
}

// Shows the rank, or a dash if there is none. While the event's points are being counted, shows question marks instead.
// The ranking button is disabled during this time.
void EventInfoView::SetRank(Ref<Label> text, std::optional<int> rank) const
{
    if (!_rankingButton->Interactable())
        text->SetText("??");
    else if (rank)
        text->SetNumber(*rank);
    else
        text->SetText("-");
}
