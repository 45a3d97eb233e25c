#pragma once

#include "engine/graphics/Image.h"
#include "engine/input/TouchArea.h"
#include "engine/streams/Subject.h"
#include "engine/text/Label.h"

class DJButtonConfig;
class DJSimulatorButtonManager;
class DJSimulatorCharacterManager;
class DJSimulatorSoundManager;

// A pad of the DJ simulator. Depending on its DJButtonConfig, it plays a sound when a finger presses it, or changes the
// music by an effect until the finger is lifted.
class DJButton : public TouchArea, public IPressHandler, public IDragHandler {
public:
    void SetData(Ref<DJButtonConfig> config);
    Ref<DJButtonConfig> Config() const { return _config; }
    // Emits when the pad is tapped while the player is exchanging pads.
    const Stream<>& OnSelect() const { return _onSelect; }

    void OnPointerDown(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;

protected:
    void OnInactive() override { Release(); }

private:
    void SetStrength(Vector2 screenPoint);
    void Release();

    Wired<DJSimulatorSoundManager> _soundManager{this, "_soundManager"};
    Wired<DJSimulatorButtonManager> _buttonManager{this, "_buttonManager"};
    Wired<DJSimulatorCharacterManager> _characterManager{this, "_characterManager"};
    // The slider that shows how strong an effect is. All pads share one slider, and it is moved to the pad that is
    // held.
    Wired<Rect> _slider{this, "_slider"};
    Wired<Rect> _sliderHandle{this, "_sliderHandle"};
    Wired<Label> _text{this, "_text"};
    Wired<Graphic> _baseImage{this, "_baseImage"};
    Wired<Image> _icon{this, "_icon"};
    // The next two settings are indexed by DJButtonType.
    Setting<std::vector<std::shared_ptr<Picture>>> _sprites{this, "_sprites"};
    Setting<std::vector<Color>> _colors{this, "_colors"};

    Ref<DJButtonConfig> _config;
    Subject<> _onSelect;
};
