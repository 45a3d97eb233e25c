#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"

class DeckEventView;
class DifficultyLabel;
class LiveStartInfo;
class LoopText;

// Shows which song or medley is played, on the screen before a live and on the result pages after it.
class ChartInfoView : public Component {
public:
    void SetData(const LiveStartInfo& startInfo);

private:
    void ShowSong(const LiveStartInfo& startInfo);
    void ShowMedley(const LiveStartInfo& startInfo);

    Wired<TextureImage[]> _jackets{this, "_jackets", Optional}; // one for each song that is played
    Wired<Node> _normalInfo{this, "_normalInfo"};
    Wired<LoopText> _title{this, "_title"};
    Wired<Label> _level{this, "_level"};
    Wired<DifficultyLabel> _difficulty{this, "_difficulty"};
    Wired<Node> _medleyInfo{this, "_medleyInfo"};
    Wired<LoopText> _medleyTitle{this, "_medleyTitle"};
    Wired<Label> _medleyLevels{this, "_medleyLevels"};
    // In a medley event, shows which characters get a bonus with this set list.
    Wired<DeckEventView> _deckEventView{this, "_deckEventView", Optional};
};
