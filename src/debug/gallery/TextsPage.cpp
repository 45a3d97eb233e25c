#include "debug/gallery/ReportingPage.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/popup/elements/TextElement.h"
#include "ui/extensions/UiEventExtensions.h"
#include "ui/input/InputField.h"
#include "ui/input/InputFieldAttention.h"
#include "ui/popup/HorizontalLayoutElement.h"
#include "ui/popup/TextWithAttentionElement.h"
#include "ui/text/RichTextExtensions.h"
#include "ui/text/RichTextSimpleShow.h"

namespace {

Task<> ShowElementsAsync(Ref<SimplePopup> popup)
{
    popup->SetTitle("確認");
    (co_await popup->CreateComponentAsync<TextWithAttentionElement>())
        ->Render("要現在下樓嗎？", "※水還沒退完，請帶雨鞋。");
    const Ref<HorizontalLayoutElement> row = co_await popup->CreateComponentAsync<HorizontalLayoutElement>();
    for (const char* text : {"第 12 階", "→", "第 99 階"}) {
        const auto element = co_await popup->CreateComponentAsync<Orvel::Popup::TextElement>();
        element->Text()->SetText(text);
        element->GetNode()->SetParent(row->LayoutGroup()->GetNode());
    }
    co_await popup->AddOKButtonAsync();
    co_await popup->ShowAsync();
}

// The gallery page for numbers that count up, texts that appear letter by letter, and text fields.
class TextsPage : public ReportingPage {
    void OnStart() override
    {
        RichTextExtensions::SetCoinAmountWithIcon(_coins, 1234567);
        _countButton->OnClick.Add(this, [this] {
            RichTextExtensions::PlayRaiseDurationTimeAsync(_points, 100, 0, 1, 3, "+", "pt").Forget();
        });
        _revealButton->OnClick.Add(this, [this] { _reveal->PlayAsync().Forget(); });
        UiEventExtensions::SetShowPopup<SimplePopup>(_popupButton->OnClick, ShowElementsAsync);

        for (const Ref<InputField>& field : GetNode()->FindAll<InputField>()) {
            field->OnEndEdit().Subscribe(
                this, [this, field](const std::string& text) { Report(field->GetNode()->Name() + ": " + text); });
        }
        InputFieldAttention::Set(_password->GetTextField(), "密碼", 16, 8);
        _locked->SetInteractable(false);
    }

    Wired<Label> _coins{this, "_coins"};
    Wired<Label> _points{this, "_points"};
    Wired<Button> _countButton{this, "_countButton"};
    Wired<RichTextSimpleShow> _reveal{this, "_reveal"};
    Wired<Button> _revealButton{this, "_revealButton"};
    Wired<Button> _popupButton{this, "_popupButton"};
    Wired<InputField> _password{this, "_password"};
    Wired<InputField> _locked{this, "_locked"};
};

} // namespace

REGISTER_COMPONENT(TextsPage, ReportingPage);
