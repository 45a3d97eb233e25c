#include "framework/appbase/LongTextPopup.h"

#include "assets/loaders/QZVAssetLoader.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/graphics/WarmUp.h"
#include "engine/text/Label.h"
#include "ui/extensions/UiEventExtensions.h"

#include <stdexcept>

REGISTER_COMPONENT(LongTextPopup, QZVPopupContentBase);

namespace {

constexpr float GivenTextSize = 36;

} // namespace

Task<> LongTextPopup::ShowAsync(PopupText title, std::string content)
{
    _text->SetText(content);
    _text->SetFontSize(GivenTextSize);
    return OpenAsync(std::move(title));
}

Task<> LongTextPopup::ShowFileAsync(PopupText title, std::string contentPath)
{
    const std::string path = "ondemand/documents/" + contentPath + ".txt";
    const auto loading = QZVAssetLoader::Default()->LoadAsync<std::string>(path);
    co_await OpenAsync(std::move(title));

    const std::optional<std::string> document = co_await loading;
    if (!document)
        throw std::runtime_error("The document is missing: " + path);
    // The document contains hundreds of letters that have never been drawn. They are prepared before the text is shown,
    // so that the game does not stutter.
    _text->SetActive(false);
    _text->SetText(*document);
    co_await WarmUpAsync({_text->GetNode()}, WithInactive);
    _text->SetActive(true);
}

void LongTextPopup::SetFileTrigger(Event<>& trigger, PopupText title, std::string contentPath)
{
    UiEventExtensions::SetShowPopup<LongTextPopup>(
        SoundExtensions::AddSE(trigger, OutgameSE::OK),
        [title, contentPath](Ref<LongTextPopup> popup) { return popup->ShowFileAsync(title, contentPath); });
}

Task<> LongTextPopup::OpenAsync(PopupText title)
{
    SetTitle(std::move(title));
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}
