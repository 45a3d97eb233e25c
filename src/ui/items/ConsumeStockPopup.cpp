#include "ui/items/ConsumeStockPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "framework/ui/Spinner.h"
#include "master/items/StockMaster.h"
#include "ui/items/ConsumeStockElement.h"
#include "ui/popup/TextWithAttentionElement.h"

REGISTER_COMPONENT(ConsumeStockPopup, QZVPopupContentBase);

namespace {

Task<ConsumeStockPopup::Result> AnswerAsync(Task<> opened, Task<> hidden,
                                            std::shared_ptr<ConsumeStockPopup::Result> result)
{
    co_await opened;
    co_await hidden;
    co_return *result;
}

} // namespace

ConsumeStockPopupModel::ConsumeStockPopupModel(std::string text, const ::StockMaster* master, int consumeNum,
                                               PopupText title, std::string attentionText, int maxConsumeNum)
    : Title(std::move(title.text)),
      Text(std::move(text)),
      AttentionText(std::move(attentionText)),
      StockMaster(master),
      ConsumeNum(consumeNum),
      MaxConsumeNum(maxConsumeNum)
{
}

Task<ConsumeStockPopup::Result> ConsumeStockPopup::ShowAsync(ConsumeStockPopupModel model,
                                                             CommonTextType cancelButtonText, std::string okButtonText)
{
    return AnswerAsync(OpenAsync(std::move(model), cancelButtonText, std::move(okButtonText)),
                       OnHide.Next(Owner::Program()), _result);
}

Task<> ConsumeStockPopup::OpenAsync(ConsumeStockPopupModel model, CommonTextType cancelButtonText,
                                    std::string okButtonText)
{
    SetTitle(model.Title);
    _textDescription->Render(model.Text, model.AttentionText);
    SetCount(model.StockMaster, model.ConsumeNum);

    const bool offersChoice = model.MaxConsumeNum > 0 && model.ConsumeNum > 0;
    _spinner->SetActive(offersChoice);
    if (offersChoice)
        OfferChoice(model);

    co_await AddCloseButtonAsync(cancelButtonText);
    const Ref<ButtonElement> ok = co_await AddCloseButtonAsync(okButtonText, true);
    ok->GetButton()->OnClick.Add(this, [this] { _result->ok = true; });
    co_await ShowAsync();
}

void ConsumeStockPopup::OfferChoice(const ConsumeStockPopupModel& model)
{
    const int wholeActions =
        std::min(model.StockMaster->GetStockNumOnConsume(), model.MaxConsumeNum) / model.ConsumeNum;
    const auto unit = static_cast<float>(model.ConsumeNum);
    _spinner->SetSteps({unit});
    _spinner->SetMin(unit);
    _spinner->SetMax(static_cast<float>(wholeActions * model.ConsumeNum));
    _spinner->SetValue(unit);
    SoundExtensions::AddSE(_spinner->OnValueChanged(), OutgameSE::Select, 1)
        .Subscribe(this, [this, stock = model.StockMaster](float) { SetCount(stock, _spinner->IntValue()); });
}

void ConsumeStockPopup::SetCount(const StockMaster* stock, int count)
{
    _result->count = count;
    _consumeStockElement->Render(stock, count);
}
