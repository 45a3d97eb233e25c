#include "engine/services/standins/PurchasePanel.h"

#include "core/Format.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

namespace Engine {

using Answer = PurchaseStoreStandIn::Answer;

REGISTER_COMPONENT(PurchasePanel);

void PurchasePanel::OnWake()
{
    _buyButton->OnClick.Add(this, [this] { Give(Answer::Sell); });
    _cancelButton->OnClick.Add(this, [this] { Give(Answer::Cancel); });
}

void PurchasePanel::Show(const StoreProduct& product, std::function<void(Answer)> answer)
{
    _title->SetText(product.Title);
    _price->SetText(Format("{0} {1:#,0.##}", product.CurrencyCode, product.Price));
    _answer = std::move(answer);
}

// Looks for the back key in UpdateEarly(), before the screen below can react to it.
void PurchasePanel::UpdateEarly()
{
    if (Input::KeyPressed(Key::Escape)) {
        Input::TakeKey(Key::Escape);
        Give(Answer::Cancel);
    }
}

void PurchasePanel::Give(Answer answer)
{
    if (const auto give = std::exchange(_answer, nullptr))
        give(answer);
    Destroy(GetNode());
}

} // namespace Engine
