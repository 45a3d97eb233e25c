#include "features/gacha/roulette/GachaTopRouletteView.h"

#include "features/gacha/detail/GachaDetailPopup.h"
#include "features/gacha/roulette/GachaRouletteItemListView.h"
#include "features/gacha/roulette/GachaRoulettePanel.h"
#include "framework/popup/OpenPopup.h"
#include "framework/ui/OnPress.h"
#include "master/gacha/GachaMaster.h"

REGISTER_COMPONENT(GachaTopRouletteView);

void GachaTopRouletteView::Render(const std::vector<const GachaDrawMaster*>& steps, const std::vector<int>& rouletteIds)
{
    const bool hasRoulette = GachaRoulettePanel::HasRoulette(steps);
    SetActive(hasRoulette);
    if (!hasRoulette)
        return;

    const int totalSteps = GachaRoulettePanel::TotalSteps(steps);
    const auto won = GachaRoulettePanel::RoulettesOf(rouletteIds);
    _itemList->Render(totalSteps, won);

    _detailButton->OnClick.RemoveAll();
    OnPress(this, _detailButton, [gacha = steps.front()->Gacha(), won] {
        return OpenPopupAsync<GachaDetailPopup>(gacha, std::optional(won));
    });

    _rouletteConfirmButton->OnClick.RemoveAll();
    OnPress(this, _rouletteConfirmButton, [this, steps, totalSteps, won] {
        auto drawsLeft = std::ssize(won);
        const auto next = std::ranges::find_if(
            steps, [&](const GachaDrawMaster* step) { return (drawsLeft -= step->DrawLimit) < 0; });
        if (next != steps.end())
            _panel->Show(*next, totalSteps, won);
    });
}
