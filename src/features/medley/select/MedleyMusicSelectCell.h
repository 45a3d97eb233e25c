#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/widgets/Button.h"

class AllDifficultyView;
class LoopText;
struct MusicMaster;

// One slot of a medley, which holds a song or is empty.
class MedleyMusicSelectCell : public Component {
public:
    Ref<Button> GetButton() const { return _button; }
    Ref<Button> DeleteButton() const { return _deleteButton; }
    // Null empties the slot.
    void SetData(const MusicMaster* music);

private:
    Wired<Button> _button{this, "_button"};
    Wired<Button> _deleteButton{this, "_deleteButton"};
    Wired<Node> _addIcon{this, "_addIcon"};
    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    Wired<LoopText> _musicName{this, "_musicName"};
    Wired<AllDifficultyView> _difficulties{this, "_difficulties"};
    const MusicMaster* _music = nullptr;
};
