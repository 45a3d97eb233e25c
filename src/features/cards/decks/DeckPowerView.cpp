#include "features/cards/decks/DeckPowerView.h"

#include "framework/ui/OnPress.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/ShinyEffect.h"
#include "ui/screen/FlyOut.h"

REGISTER_COMPONENT(DeckPowerView);

using Shared::Logic::DeckParameterDetail;

void DeckPowerView::SetData(const DeckParameterDetail& detail, bool showWithoutEvent)
{
    if (showWithoutEvent) {
        const int ofEvents =
            detail.Details[DeckParameterDetail::EventIndex] + detail.Details[DeckParameterDetail::OtherBonusIndex];
        _totalParamText->SetText(fmt::format("{}{}{}", detail.Total, GetText(CommonTextType::NoEventSpecificEffectRich),
                                             detail.Total - ofEvents));
    } else {
        _totalParamText->SetNumber(detail.Total);
    }

    const auto showNumber = [](Ref<Label> text, int number) { text->SetNumber(number); };
    Orvel::Extensions::ZipExecute(_paramTexts, detail.Parameters, showNumber);
    Orvel::Extensions::ZipExecute(_detailTexts, detail.Details, showNumber);
    for (int index = 0; index < _paramShinyEffects.Count(); ++index)
        _paramShinyEffects[index]->SetActive(detail.EventPointParameterRate != 0
                                             && index == detail.EventPointParameterId);
}

void DeckPowerView::HideDetailWindow()
{
    if (_detailWindow)
        _detailWindow->SetActive(false);
}

void DeckPowerView::OnWake()
{
    if (_detailButton)
        OnPress(this, _detailButton, [this] { FlyOut::Toggle(_detailWindow); });
}
