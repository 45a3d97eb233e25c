#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

namespace Orvel::ADV {

// An entry of the backlog: a message that was shown, or an answer that the player picked.
struct BacklogData {
    bool HasIcon() const { return CharacterId != -1; }
    bool HasVoice() const { return VoiceAction != nullptr; }

    std::string Message;
    int CharacterId = -1;
    std::function<void()> VoiceAction = {};
    std::string SpeakerName = {};
};

class ADVViewBacklogNode : public Component {
public:
    void Initialize(const BacklogData& data);
    Event<>& OnClickVoiceIcon() { return _voiceIcon->OnClick; }

private:
    Task<> LoadIconAsync(int characterId);

    Wired<Label> _name{this, "_name"};
    Wired<Node> _nameView{this, "_nameView", Optional};
    Wired<Label> _message{this, "_message"};
    Wired<Image> _icon{this, "_icon"};
    Wired<Button> _voiceIcon{this, "_voiceIcon"};
};

} // namespace Orvel::ADV
