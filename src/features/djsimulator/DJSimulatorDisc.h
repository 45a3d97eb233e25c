#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/input/TouchArea.h"
#include "engine/streams/Subject.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct MusicMaster;

// One of the two turntables. It shows the cover of its song, turns while the song is playing, and can be scratched.
// While it is not turning, a press on it lets the player pick another song.
class DJSimulatorDisc : public TouchArea, public IPressHandler, public IDragHandler {
public:
    // Shows the cover of the song. With null, the disc says that the next song is chosen automatically. If several
    // calls overlap, the cover of the last one is shown.
    void ShowMusic(const MusicMaster* music);
    // With true, the disc is dark, and says that the play ends after the current song.
    void ToggleFinishing(bool isFinishing);
    void SetPlaying(bool isPlaying) { _isPlaying = isPlaying; }
    // With false, the disc never shows its button, so the player cannot pick songs.
    void SetShowButton(bool showButton) { _showButton = showButton; }

    Event<>& OnClick() { return _button->OnClick; }
    const Stream<>& OnScratch() const { return _onScratch; }

    void OnPointerDown(const PointerEvent&) override { _prevDelta.reset(); }
    void OnDrag(const PointerEvent& event) override;

protected:
    void Update() override;

private:
    Wired<Button> _button{this, "_button"};
    // The part that turns.
    Wired<Rect> _record{this, "_record"};
    Wired<TextureImage> _jacket{this, "_jacket"};
    Wired<Label> _text{this, "_text"};

    Subject<> _onScratch;
    bool _isPlaying = false;
    bool _showButton = true;
    bool _hasMusic = false;
    std::optional<Vector2> _prevDelta;
};
