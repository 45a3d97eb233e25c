#include "ui/items/ConsumeStockPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "framework/ui/Spinner.h"
#include "master/items/StockMaster.h"
#include "ui/items/ConsumeStockElement.h"
#include "ui/popup/TextWithAttentionElement.h"

REGISTER_COMPONENT(ConsumeStockPopup, QZVPopupContentBase);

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

std::string ConsumeStockPopupModel::AmountInText(const ::StockMaster* stock, int amount)
{
    return ::StockMaster::IsDiamond(stock->Id) ? std::to_string(amount) : "";
}

Task<ConsumeStockPopup::Result> ConsumeStockPopup::ShowAsync(ConsumeStockPopupModel model,
                                                             CommonTextType cancelButtonText, std::string okButtonText)
{
    return _answer.WhenClosedAsync(OpenAsync(std::move(model), cancelButtonText, std::move(okButtonText)));
}

Task<> ConsumeStockPopup::OpenAsync(ConsumeStockPopupModel model, CommonTextType cancelButtonText,
                                    std::string okButtonText)
{
    SetTitle(model.Title);
    _textDescription->Render(model.Text, model.AttentionText);
    SetCount(model.StockMaster, model.ConsumeNum);
    _consumeStockElement->SetActive(model.ConsumeNum > 0);

    const bool offersChoice = model.MaxConsumeNum > 0 && model.ConsumeNum > 0;
    _spinner->SetActive(offersChoice);
    if (offersChoice)
        OfferChoice(model);

    const Ref<ButtonElement> cancel = co_await AddCloseButtonAsync(cancelButtonText);
    cancel->GetButton()->OnClick.Add(this, [this] { _answer.Give({.ok = false, .count = _count}); });
    const auto agree = [this] { _answer.Give({.ok = true, .count = _count}); };
    if (model.IsFinal)
        co_await AddDangerButtonAsync(okButtonText, agree);
    else
        co_await AddButtonAsync(okButtonText, agree);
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
    _count = count;
    _consumeStockElement->Render(stock, count);
}
