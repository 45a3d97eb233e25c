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
    // Draws how the notes are distributed over the song, as one row of pixels. Red stands for the slider, green for the
    // turntables and blue for the keys, and the most frequent of them has the full value. The opacity shows how many
    // notes there are, compared with the place that has the most.
    static Bitmap DrawDistribution(const std::vector<Ref<Note>>& notes, float songLength);

    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);
    // Runs until the player leaves the training.
    Task<> MainLoopAsync();
    // Continues from this time of the song, in seconds.
    void Reset(float time);

private:
    void SetCue();

    // The optional components are not part of this layout. The layout that uses the TrainingLiveManager may name them.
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
