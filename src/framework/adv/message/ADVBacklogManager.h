#pragma once

#include "engine/widgets/ScrollView.h"
#include "framework/adv/message/ADVViewBacklogNode.h"

namespace Orvel::ADV {

// The backlog: all messages that this play has shown, which the player can open as a list. The rows of the list exist
// only while it is open.
class ADVBacklogManager : public Component {
public:
    void RegisterMessage(BacklogData data);
    // Returns the function that replays the voices of the newest entry. Null when it has no voice.
    std::function<void()> GetCurrentVoiceAction() const;

    bool IsOpen() const { return _view->IsActive(); }
    virtual void Open();
    virtual void Close();
    void OnClickLogEvent() { _blocker->IsActive() ? Close() : Open(); }

protected:
    void OnWake() override;

private:
    void AddRow(const BacklogData& data);
    void StopLogVoice() const;
    Task<> ScrollToNewestAsync();

    Wired<Node> _view{this, "_view"};
    Wired<ScrollView> _contentScroll{this, "_contentScroll"};
    Wired<ADVViewBacklogNode> _backlogNode{this, "_backlogNode"};
    Wired<Node> _blocker{this, "_blocker"};
    Wired<Button> _logOpener{this, "_logOpener"};
    Wired<Node> _emptyMessage{this, "_emptyMessage", Optional};
    std::vector<BacklogData> _logData;
    std::vector<Ref<ADVViewBacklogNode>> _nodes;
};

} // namespace Orvel::ADV
