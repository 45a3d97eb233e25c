#include "features/gacha/detail/GachaDetailPopup.h"

#include "engine/layout/Clone.h"
#include "features/gacha/GachaSaveData.h"
#include "features/gacha/detail/GachaRatePanel.h"
#include "master/gacha/GachaMaster.h"
#include "shared/logic/GachaRates.h"
#include "ui/tabs/ScrollToggleExtensions.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

using Shared::Logic::GachaRates;

REGISTER_COMPONENT(GachaDescriptionPanel);
REGISTER_COMPONENT(GachaDetailPopup, QZVPopupContentBase);

namespace {

struct RateTab {
    std::string Name;
    std::string Description;
    GachaRates Rates;
};

std::vector<RateTab> RateTabsOf(const GachaMaster* gacha, const std::optional<GachaDetailPopup::Roulettes>& roulettes)
{
    std::vector<RateTab> tabs;
    const auto tables = gacha->TableRates();
    for (std::size_t index = 0; index < tables.size(); ++index) {
        const bool showsRoulettes = roulettes && index + 1 == tables.size();
        tabs.push_back({showsRoulettes ? GetText(CommonTextType::GachaRouletteTabName) : tables[index]->TabName,
                        tables[index]->Description,
                        GachaRates::OfTable(*gacha, index, roulettes.value_or(GachaDetailPopup::Roulettes()))});
    }
    if (roulettes)
        return tabs;
    for (const GachaBonusMaster* bonus : {gacha->MainBonus(), gacha->SubBonus()}) {
        if (bonus->MaxValue > 0)
            tabs.push_back(
                {bonus->TableRate()->TabName, bonus->TableRate()->Description, GachaRates::OfBonus(*gacha, *bonus)});
    }
    return tabs;
}

} // namespace

void GachaDescriptionPanel::Initialize(const GachaMaster* gacha)
{
    _description->SetText(gacha->Detail);
    _period->SetText(GachaSaveData::GetEndDateString(gacha));
    _note->SetText(gacha->Note);
}

Task<> GachaDetailPopup::ShowAsync(const GachaMaster* gacha, std::optional<Roulettes> lastDrawRoulettes)
{
    SetTitle(CommonTextType::GachaDetail);
    _descriptionPanel->Initialize(gacha);

    std::vector<std::string> names{GetText(CommonTextType::GachaDescription)};
    std::vector<Ref<Node>> contents{_descriptionPanel->GetNode()};
    const auto rateTabs = RateTabsOf(gacha, lastDrawRoulettes);
    for (const RateTab& tab : rateTabs) {
        names.push_back(tab.Name);
        contents.push_back(Clone(Ref<GachaRatePanel>(_ratePanel))->GetNode());
    }

    const auto toggles = _tab->Create(names);
    if (lastDrawRoulettes)
        ToggleExtensions::ResetToggles(toggles, static_cast<int>(toggles.size()) - 1);
    // A panel needs a row for each card. To save time, it is filled only when its tab is first selected.
    ToggleExtensions::OnSelectChanged(toggles, false).Subscribe(this, [rateTabs, contents](int index) {
        if (index > 0)
            contents[index]->Get<GachaRatePanel>()->ShowOnce(rateTabs[index - 1].Description,
                                                             rateTabs[index - 1].Rates);
    });
    ToggleExtensions::SetTabContent(toggles, contents);
    ScrollToggleExtensions::Bind(toggles, _content, _scrollRect);
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
