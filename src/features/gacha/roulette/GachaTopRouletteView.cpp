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

    auto drawsLeft = std::ssize(won);
    const auto next =
        std::ranges::find_if(steps, [&](const GachaDrawMaster* step) { return (drawsLeft -= step->DrawLimit) < 0; });
    // The last step has no roulette. It uses the effects that were won in the earlier steps.
    const bool hasNextWheel = next != steps.end() && GachaRoulettePanel::HasRoulette({*next});
    _rouletteConfirmButton->SetActive(hasNextWheel);
    _rouletteConfirmButton->OnClick.RemoveAll();
    if (hasNextWheel)
        OnPress(this, _rouletteConfirmButton,
                [this, step = *next, totalSteps, won] { _panel->Show(step, totalSteps, won); });
}
