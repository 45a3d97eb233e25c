#include "engine/graphics/Image.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Operation.h"
#include "engine/text/Label.h"
#include "framework/appbase/LongTextPopup.h"
#include "framework/appbase/OneTimePopup.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/appbase/WebViewPopup.h"
#include "framework/popup/PopupRoot.h"
#include "framework/ui/Spinner.h"
#include "ui/popup/BottomButtonElements.h"

using Orvel::Popup::PopupCreator::CreateAsync;

// The gallery page for popups. A line of text shows how the last one was answered.
class PopupsPage : public Component {
private:
    template <class Answer> Task<> ReportAsync(Task<Answer> box)
    {
        _report->SetText("");
        if constexpr (std::is_void_v<Answer>) {
            co_await box;
            _report->SetText("closed");
        } else {
            _report->SetText(Format("answer: {0}", co_await box));
        }
    }

    template <class Open> std::function<void()> Reported(Open open)
    {
        return [this, open] { ReportAsync(open()).Forget(); };
    }

    Task<int> ChooseAmountAsync()
    {
        const auto popup = co_await CreateAsync<SimplePopup>();
        popup->SetTitle("購買乾電池");
        co_await popup->AddTextAsync("要買幾顆？\n<size=26><color=#B9B2DE>一顆恢復 1 格電力</color></size>");
        const auto spinner = Instantiate(Layouts::Load<Orvel::UI::Spinner>("Spinner"), popup->GetNode());
        co_await popup->AddCancelButtonAsync();
        const auto buy = co_await popup->AddBuyButtonAsync();
        buy->StockImage()->SetPicture(Picture::Load("ui/diamond"));
        spinner->SetMax(10);
        spinner->SetMin(1);
        spinner->OnValueChanged().Subscribe(buy.Get(), [buy, spinner] { buy->SetStockCount(spinner->IntValue() * 5); });

        const Task<> bought = buy->GetButton()->NextClick();
        co_await popup->ShowAsync();
        if (!co_await CatchCancel(bought))
            co_return 0;
        const int amount = spinner->IntValue();
        co_await popup->HideAsync();
        co_return amount;
    }

    Task<> StackAsync(int depth)
    {
        const auto popup = co_await CreateAsync<SimplePopup>();
        popup->SetTitle(Format("第 {0} 階", depth));
        co_await popup->AddTextAsync(
            depth == 1 ? "樓梯一直往下。\n每一階都是一個視窗，\n只有最上面的那個會回答。\n\n水聲還很遠。"
                       : "又下了一階。");
        co_await popup->AddCloseButtonAsync("上樓");
        if (depth > 1) {
            const auto leave = co_await popup->AddBottomButtonAsync();
            leave->SetText("全部關閉");
            leave->GetButton()->OnClick.Add(this, PopupRoot::DestroyAllPopups);
        }
        const auto deeper = co_await popup->AddBottomButtonAsync(true);
        deeper->SetText("再下一階");
        deeper->GetButton()->OnClick.Add(this, [this, depth] { StackAsync(depth + 1).Forget(); });
        co_await popup->ShowAsync();
        co_await popup->WaitHideAsync();
    }

    Task<> ShowLongTextAsync()
    {
        const auto popup = co_await CreateAsync<LongTextPopup>();
        std::string rules;
        for (int number = 1; number <= 20; ++number)
            rules += Format("<color=#3FE0F0>第 {0} 條</color>\n{1}\n\n", number, *_longText);
        co_await popup->ShowAsync("里民公約", rules);
        co_await popup->WaitHideAsync();
    }

    Task<> ShowTipsAsync()
    {
        return TipsPopUp::ShowAsync(CommonTextType::Help, "", true, [this](auto& paths) { paths = _tips; });
    }

    Task<> ShowWebPageAsync()
    {
        const auto popup = co_await FullScreenPopupCreator::CreateAsync<WebViewPopup>();
        popup->SetTitle("里辦公處公告");
        co_await popup->ShowAsync("https://localhost/notices", true);
        co_await popup->CloseTask();
    }

    Wired<Label> _report{this, "_report"};
    Setting<std::string> _longText{this, "_longText"};
    Setting<std::vector<std::string>> _tips{this, "_tips"};

    Operation _ok{this, "ok", Reported([] { return Popup().ShowOkPopupAsync("已經收進禮物箱了。"); })};
    Operation _okCancel{
        this, "okCancel", Reported([] {
            return Popup("恢復電力").ShowOkCancelPopupAsync("使用 <sprite=1>5，\n將電力充滿嗎？", "取消", "使用");
        })};
    Operation _choice{this, "choice", Reported([] {
                          return Popup("回程").ShowPopupAsync("末班車快開了，要怎麼回去？",
                                                              {"再待一下", "電車", "早班船"});
                      })};
    Operation _error{this, "error",
                     Reported([] { return Popup("錯誤").ShowApiErrorPopupAsync(RpcStatus::Unavailable); })};
    Operation _retire{this, "retire", Reported(Popup::ConfirmLiveRetireAsync)};
    Operation _rehearsal{this, "rehearsal", Reported(Popup::ConfirmRehearsalAsync)};
    Operation _once{this, "once", Reported([] {
                        return OneTimePopup::ShowOkCancelPopupAsync(CommonTextType::ReturnWithoutSavingChangesConfirm);
                    })};
    Operation _amount{this, "amount", Reported([this] { return ChooseAmountAsync(); })};
    Operation _stack{this, "stack", Reported([this] { return StackAsync(1); })};
    Operation _long{this, "long", Reported([this] { return ShowLongTextAsync(); })};
    Operation _showTips{this, "tips", Reported([this] { return ShowTipsAsync(); })};
    Operation _web{this, "web", Reported([this] { return ShowWebPageAsync(); })};
};

REGISTER_COMPONENT(PopupsPage);
