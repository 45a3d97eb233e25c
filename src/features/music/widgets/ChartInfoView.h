#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"

class DeckEventView;
class DifficultyLabel;
class LiveStartInfo;
class LoopText;

// Tells what is played: heads the screen before a live and the pages after it.
class ChartInfoView : public Component {
public:
    void SetData(const LiveStartInfo& startInfo);

private:
    void ShowSong(const LiveStartInfo& startInfo);
    void ShowMedley(const LiveStartInfo& startInfo);

    Wired<TextureImage[]> _jackets{this, "_jackets", Optional}; // One for each song.
    Wired<Node> _normalInfo{this, "_normalInfo"};
    Wired<LoopText> _title{this, "_title"};
    Wired<Label> _level{this, "_level"};
    Wired<DifficultyLabel> _difficulty{this, "_difficulty"};
    Wired<Node> _medleyInfo{this, "_medleyInfo"};
    Wired<LoopText> _medleyTitle{this, "_medleyTitle"};
    Wired<Label> _medleyLevels{this, "_medleyLevels"};
    Wired<DeckEventView> _deckEventView{this, "_deckEventView", Optional}; // Whom an event's set list favours.
};
