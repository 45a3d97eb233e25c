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

// The controls of a training, with which the player moves about in the song, and its loop.
class TrainingLiveManager : public Component {
public:
    // One row of pixels along the song. Red is for the slider, green for the records and blue for the keys, with the
    // commonest at full strength; the opacity is the number of notes against the densest place.
    static Bitmap DrawDistribution(const std::vector<Ref<Note>>& notes, float songLength);

    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);
    // Until the player leaves.
    Task<> MainLoopAsync();
    // Goes on from that time of the song.
    void Reset(float time);

private:
    void SetCue();

    // What is optional is named by the place of use.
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
