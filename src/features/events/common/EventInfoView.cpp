#include "features/events/common/EventInfoView.h"

#include "core/Random.h"
#include "master/cards/CardMaster.h"
#include "master/cards/RarityMaster.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/objects/Card.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(EventInfoView);

using Shared::Objects::Card;

namespace {

// The boss of the day brings along somebody who is good against it. Null when it has no such people.
std::shared_ptr<Card> OpponentOfRaidBoss(const EventMaster* master)
{
    const RaidBossMaster* boss = RaidBossMaster::GetCurrent(master->Id);
    if (!boss || boss->SpecificBonusCharacterIds.empty())
        return nullptr;
    const auto cards = CardMaster::Where([boss](const CardMaster* card) {
        return card->Rarity()->HasOnlyUpgradedIllust()
               && std::ranges::count(boss->SpecificBonusCharacterIds, card->CharacterPrimaryKey) > 0;
    });
    if (cards.empty())
        return nullptr;
    const int chosen = Random::Shared().Int(0, static_cast<int>(cards.size()));
    return Card::CreatePerfectCard(cards[chosen]->Id, CardIllustType::LimitBreak);
}

std::shared_ptr<Card> CardOnScreenOf(const EventMaster* master)
{
    constexpr int EventWithOpponents = 40;
    std::shared_ptr<Card> opponent = master->Id == EventWithOpponents ? OpponentOfRaidBoss(master) : nullptr;
    return opponent ? opponent : CardDisplayMaster::GetRandom(master->Id);
}

} // namespace

Task<> EventInfoView::SetDataAsync(const EventMaster* master, int points, std::optional<int> ranking)
{
    if (const auto card = CardOnScreenOf(master))
        ShowTexture(card->LoadTransparentImageAsync(), _character, LoadingLook::Transparent);
    co_await TextureExtensions::BindAsync(master->GetTitleLogoAsync(), _titleLogo);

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

// While the points are counted, nobody knows their rank.
void EventInfoView::SetRank(Ref<Label> text, std::optional<int> rank) const
{
    if (!_rankingButton->Interactable())
        text->SetText("??");
    else if (rank)
        text->SetNumber(*rank);
    else
        text->SetText("-");
}
