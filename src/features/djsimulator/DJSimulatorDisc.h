#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/input/TouchArea.h"
#include "engine/streams/Subject.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct MusicMaster;

// One of the two turntables: shows whose song lies on it, turns while that is heard, and can be scratched. While it
// rests, a press on it asks for another song.
class DJSimulatorDisc : public TouchArea, public IPressHandler, public IDragHandler {
public:
    // Null is a song that is left to chance. The latest call counts, however slow the covers load.
    void ShowMusic(const MusicMaster* music);
    // Dark while no song is to follow.
    void ToggleFinishing(bool isFinishing);
    void SetPlaying(bool isPlaying) { _isPlaying = isPlaying; }
    // Whether the player may choose songs at all.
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
