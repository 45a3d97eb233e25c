#pragma once

#include "engine/graphics/Bitmap.h"
#include "live/start/LiveStartInfo.h"

class LiveMainPresenter;
class Note;
class NoteManager;
class PauseManagerBase;
class SeekBar;
class SoundManager;

namespace Engine {
class Button;
class TextureImage;
} // namespace Engine

// Runs the main loop of a training, and has the controls with which the player jumps to other places in the song.
class TrainingLiveManager : public Component {
public:
    // Draws the distribution of the notes over the song as one row of pixels. The colour tells where the notes are
    // played: red on the slider, green on the turntables, blue on the keys. The opacity tells how many notes there are:
    // the pixel with the most notes is opaque.
    static Bitmap DrawDistribution(const std::vector<Ref<Note>>& notes, float songLength);

    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);
    // Runs until the player leaves the training.
    Task<> MainLoopAsync();
    // Jumps to this time of the song, in seconds.
    void Reset(float time);

private:
    void SetCue();

    // The optional components are not part of this layout. They are set by the layout that contains this one.
    Wired<LiveMainPresenter> _presenter{this, "_presenter", Optional};
    Wired<SoundManager> _soundManager{this, "_soundManager", Optional};
    Wired<NoteManager> _noteManager{this, "_noteManager", Optional};
    Wired<Node[]> _hideObjects{this, "_hideObjects", Optional};
    Wired<TextureImage> _waveImage{this, "_waveImage"};
    Wired<SeekBar> _seekBar{this, "_seekBar"};
    Wired<Rect> _cuePoint{this, "_cuePoint"};
    Wired<Button> _backButton{this, "_backButton"};
    Wired<Button> _forwardButton{this, "_forwardButton"};
    Wired<Button> _setCueButton{this, "_setCueButton"};
    Wired<Button> _playCueButton{this, "_playCueButton"};
    std::shared_ptr<PauseManagerBase> _pauseManager;
    float _cue = 0;
};
