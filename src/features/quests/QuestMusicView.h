#pragma once

#include "engine/scene/Component.h"

class DifficultyLabel;
class LoopText;
struct QuestBlockMaster;

namespace Engine {
class Button;
class Label;
class TextureImage;
} // namespace Engine

// Shows the song of a quest block, and the assists that the block prescribes.
class QuestMusicView : public Component {
public:
    void SetData(const QuestBlockMaster* master);

private:
    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    Wired<LoopText> _musicName{this, "_musicName"};
    Wired<DifficultyLabel> _difficultyLabel{this, "_difficultyLabel"};
    Wired<Label> _level{this, "_level"};
    Wired<Label> _lengthText{this, "_lengthText"};
    Wired<TextureImage> _assistImage{this, "_assistImage"};
};
