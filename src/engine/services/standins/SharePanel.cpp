#include "engine/services/standins/SharePanel.h"

#include "core/Files.h"
#include "core/Utf8.h"
#include "engine/graphics/TextureDecoder.h"
#include "engine/graphics/TextureImage.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "engine/services/Clipboard.h"
#include "engine/services/Toast.h"
#include "engine/tasks/Workers.h"
#include "engine/text/Font.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

namespace Engine {

REGISTER_COMPONENT(SharePanel);

void SharePanel::Show(const SharedContent& content)
{
    // The text is meant for other apps, and may contain emoji. Characters that our font does not have are left out
    // here.
    std::u32string shown = Utf8::Decode(content.Text);
    std::erase_if(
        shown, [this](char32_t character) { return character != U'\n' && !_text->GetFont().HasCharacter(character); });
    _text->SetText(Utf8::Encode(shown));
    _address->SetText(content.Address);
    _address->SetActive(!content.Address.empty());
    _pictureFrame->SetActive(!content.Picture.empty());
    if (!content.Picture.empty())
        ShowPictureAsync(content.Picture).Forget();

    const std::string wholeText = content.Address.empty() ? content.Text : content.Text + "\n" + content.Address;
    _closeButton->OnClick.Add(this, [this] { Destroy(GetNode()); });
    _copyButton->OnClick.Add(this, [this, wholeText] {
        Clipboard::Get().SetText(wholeText);
        Toast::Get().Show("已複製到剪貼簿");
        Destroy(GetNode());
    });
}

// Looks for the back key in UpdateEarly(), before the screen below can react to it.
void SharePanel::UpdateEarly()
{
    if (Input::KeyPressed(Key::Escape)) {
        Input::TakeKey(Key::Escape);
        Destroy(GetNode());
    }
}

Task<> SharePanel::ShowPictureAsync(std::filesystem::path file)
{
    const auto texture = co_await OnWorker([file] {
        const std::optional<Bytes> bytes = ReadFile(file);
        return bytes ? DecodeTexture(*bytes) : nullptr;
    });
    _picture->SetTexture(texture);
    _pictureFrame->SetActive(texture != nullptr);
}

} // namespace Engine
