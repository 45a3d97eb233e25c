#pragma once

struct MusicMaster;

namespace Engine {
class ClipPlayer;
class Label;
class Texture;
class TextureImage;
} // namespace Engine

// Names a song of a medley for a moment, with its cover, as it comes or goes.
class MedleySongNameAnimation : public Component {
public:
    // Loads the covers and makes the glyphs, which must not wait for the middle of the song.
    Task<> PrepareAsync(std::vector<const MusicMaster*> musics);
    // One that is still running starts over.
    Task<> PlayAsync(const MusicMaster* master);

private:
    void Show(const MusicMaster* music);

    Wired<Label> _musicName{this, "_musicName"};
    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    Wired<ClipPlayer> _songNameAnimation{this, "_songNameAnimation"};
    std::map<const MusicMaster*, std::shared_ptr<Texture>> _jackets;
};
