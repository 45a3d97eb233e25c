#pragma once

struct MusicMaster;

namespace Engine {
class ClipPlayer;
class Label;
class Texture;
class TextureImage;
} // namespace Engine

// Shows the name and cover of a song in a medley for a moment, when the song begins or ends.
class MedleySongNameAnimation : public Component {
public:
    // Loads the covers and draws the names once in advance, because doing so in the middle of a song would make the
    // game stutter.
    Task<> PrepareAsync(std::vector<const MusicMaster*> musics);
    // If the animation is already running, it starts again.
    Task<> PlayAsync(const MusicMaster* master);

private:
    void Show(const MusicMaster* music);

    Wired<Label> _musicName{this, "_musicName"};
    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    Wired<ClipPlayer> _songNameAnimation{this, "_songNameAnimation"};
    std::map<const MusicMaster*, std::shared_ptr<Texture>> _jackets;
};
