#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"

class CardIcon;
class HonorIcon;
class LoopText;
struct MusicMaster;

namespace Engine {
class ClipPlayer;
}
namespace Shared::Objects {
struct RoomUser;
}

// Shows the song that a member has picked. A member who leaves the choice to the others gets a random song, which stays
// hidden until PlayRevealAnimationAsync().
class MultiMusicRouletteCell : public Component {
public:
    void SetUserData(int index, const Shared::Objects::RoomUser& userInfo);
    void SetMusicData(int musicId, bool isRandom);
    // Greys the cell out, unless the member has chosen a song themselves.
    void SetDisableCell();
    void SetActiveCursor(bool isActive) { _cursor->SetActive(isActive); }
    Task<> PlayRevealAnimationAsync();
    Task<> PlayDecideAnimationAsync();

private:
    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    Wired<TextureImage> _randomJakectImage{this, "_randomJakectImage"}; // the cover of a song chosen at random
    Wired<Node> _randomObject{this, "_randomObject"};
    Wired<ClipPlayer> _revailAnimation{this, "_revailAnimation"};
    Wired<CardIcon> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
    Wired<HonorIcon[]> _honorIcons{this, "_honorIcons"};
    WiredList<Graphic> _coloredImages{this, "_coloredImages"};
    Wired<LoopText> _musicNameText{this, "_musicNameText"};
    Wired<Node> _cursor{this, "_cursor"};
    Wired<Node> _disablePanel{this, "_disablePanel"};
    const MusicMaster* _music = nullptr;
    bool _isRandom = false;
};
