#include "features/cards/album/CharacterAlbumAcquisitionPopup.h"

#include "app/links/LinkTargets.h"
#include "core/Strings.h"
#include "features/gacha/GachaSaveData.h"
#include "master/cards/CardMaster.h"
#include "master/events/EventMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/quests/QuestMaster.h"
#include "shared/helpers/DateTimeHelper.h"

#include <fmt/ranges.h>

REGISTER_COMPONENT(CharacterAlbumAcquisitionPopup, QZVPopupContentBase);

namespace {

// All sources of one kind, for example all gachas, and the button that leads to them.
struct CardSources {
    std::vector<std::string> Lines;
    CommonTextType ButtonText;
    LinkItems Link;
};

// Adds the sources of one kind, with a button that leads to them. Does nothing when there are no sources. For a single
// source, the button opens the link `screenOfOne` with the id of this source. For several, it opens `screenOfSeveral`
// without an id. If `screenOfSeveral` is empty, it opens `screenOfOne` with the id of the first source.
template <class Row>
void AddSources(std::vector<CardSources>& all, const std::vector<const Row*>& rows, CommonTextType kind,
                CommonTextType buttonText, std::string_view screenOfOne, std::string_view screenOfSeveral = {})
{
    if (rows.empty())
        return;
    std::vector<std::string> lines;
    for (const Row* row : rows)
        lines.push_back(Format(CommonTextType::AvailableFromListItem, GetText(kind), row->Name));
    const bool showsFirst = rows.size() == 1 || screenOfSeveral.empty();
    const std::string link =
        showsFirst ? fmt::format("{},{}", screenOfOne, rows.front()->Id) : std::string(screenOfSeveral);
    all.push_back({std::move(lines), buttonText, LinkItems(link)});
}

std::vector<CardSources> SourcesOf(const CardMaster* card)
{
    CardAcquisitionAreas areas = card->GetAcquisitionAreas();
    // Leaves out events that no longer count points. Such events stay open to show their results, but players can no
    // longer earn a card there.
    std::erase_if(areas.Events, std::not_fn(EventMasterExtensions::IsPointAggregateTerm));
    // For this player, a gacha may have ended before the date in its table row, for example because all of its draws
    // are used up.
    std::erase_if(areas.Gachas, [now = DateTimeHelper::Now()](const GachaMaster* gacha) {
        return GachaSaveData::GetEndDate(gacha) < now;
    });
    std::vector<CardSources> all;
    AddSources(all, areas.Events, CommonTextType::Event, CommonTextType::ToEvent, "EventTop");
    AddSources(all, areas.Gachas, CommonTextType::Gacha, CommonTextType::ToGacha, "GachaTop", "GachaTop");
    AddSources(all, areas.Exchanges, CommonTextType::ExchangeShop, CommonTextType::ToExchangeShop, "ExchangeShopTop",
               "ExchangeShopList");
    AddSources(all, areas.QuestMaps, CommonTextType::Quest, CommonTextType::ToQuest, "QuestMap");
    return all;
}

Task<> JumpAsync(LinkItems link, CharacterAlbumAcquisitionPopup::Confirmer confirmer)
{
    if (!confirmer || co_await confirmer())
        SceneLink::Open(link);
}

} // namespace

Task<> CharacterAlbumAcquisitionPopup::ShowAsync(const CardMaster* card, Confirmer confirmer)
{
    SetTitle(CommonTextType::HowToGet);
    _cardTitle->SetText(ReplaceAll(card->GetCardAndCharacterName(), "]", "]\n"));

    std::vector<CardSources> sources = SourcesOf(card);
    _currentlyAvailable->SetActive(!sources.empty());
    _notAvailable->SetActive(sources.empty());
    std::vector<std::string> lines;
    for (const CardSources& kind : sources)
        lines.insert(lines.end(), kind.Lines.begin(), kind.Lines.end());
    _acquisitionInfo->SetText(fmt::to_string(fmt::join(lines, "\n")));

    if (sources.empty())
        co_await AddOKButtonAsync(false);
    else
        co_await AddCancelButtonAsync();
    for (const CardSources& kind : sources) {
        co_await AddButtonAsync(kind.ButtonText, [this, link = kind.Link, confirmer] {
            HideAsync().Forget();
            return JumpAsync(link, confirmer);
        });
    }
    co_await ShowAsync();
}
