#include "framework/adv/message/ADVViewBacklogNode.h"

#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVFolderPath.h"
#include "framework/adv/ADVPlayParams.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewBacklogNode);

void ADVViewBacklogNode::Initialize(const BacklogData& data)
{
    _name->SetText(data.SpeakerName);
    _message->SetText(data.Message);
    SetActive(true);
    if (_nameView)
        _nameView->SetActive(!data.SpeakerName.empty());
    _voiceIcon->SetActive(data.HasVoice());

    const std::string& separator = ADVPlayParams::Instance().Config->MultipleSpeakerSeparator;
    const bool areSeveral = !separator.empty() && data.SpeakerName.contains(separator);
    _icon->SetActive(!data.HasIcon() && !areSeveral && _icon->GetPicture());
    if (data.HasIcon())
        LoadIconAsync(data.CharacterId).Forget();
}

Task<> ADVViewBacklogNode::LoadIconAsync(int characterId)
{
    const auto icon = co_await ADVAssetLoader::LoadAsync<Picture>(ADVFolderPath::GetCharacterIconPath(characterId));
    _icon->SetPicture(icon);
    _icon->NativeSize();
    _icon->SetActive(icon != nullptr);
}

} // namespace Orvel::ADV
