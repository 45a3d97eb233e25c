#include "live/start/LiveKind.h"

#include "live/start/LiveStartInfo.h"
#include "master/events/EventAggregationMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"
#include "shared/helpers/CommonTexts.h"

std::string LiveKind::Title(const LiveStartInfo& start) const
{
    return GetText(start.IsMedley() ? CommonTextType::MedleyLive : CommonTextType::FreeLive);
}

LiveKind::MusicInfo LiveKind::GetMusicInfo(const LiveStartInfo& start) const
{
    if (start.IsMedley())
        return {GetText(CommonTextType::MedleyLive)};
    const MusicMaster* music = start.Charts.at(0)->Master->Music();
    return {music->Name, music->GetAuthors(GetText(CommonTextType::SlashSymbol))};
}

int LiveKind::GetDeckPower(const LiveStartInfo& start) const
{
    const Shared::Objects::Deck& deck = Player::Data->UserDecks.at(start.DeckId);
    return deck.GetParameterDetail(*Player::Data, start.GetBonusEvent(), ParameterBonusMaster()).Total;
}

LiveKind::CardList LiveKind::GetPassiveCards(const LiveStartInfo& start) const
{
    return start.GetMainCards();
}

Shared::Objects::Club LiveKind::GetClub() const
{
    return Player::Data->GetClub();
}

Task<Shared::Services::LiveResult> LiveKind::FinishAsync(Shared::Services::LiveFinishRequest request)
{
    return ApiClient::Create<Shared::Services::ILiveService>().FinishAsync(request);
}
