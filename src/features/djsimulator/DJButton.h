#pragma once

#include "engine/graphics/Image.h"
#include "engine/input/TouchArea.h"
#include "engine/streams/Subject.h"
#include "engine/text/Label.h"

class DJButtonConfig;
class DJSimulatorButtonManager;
class DJSimulatorCharacterManager;
class DJSimulatorSoundManager;

// A pad: plays a sound when a finger lands on it, or an effect for as long as it stays.
class DJButton : public TouchArea, public IPressHandler, public IDragHandler {
public:
    void SetData(Ref<DJButtonConfig> config);
    Ref<DJButtonConfig> Config() const { return _config; }
    // While pads are being exchanged.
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
    // All pads share it. It stands on the one that is held.
    Wired<Rect> _slider{this, "_slider"};
    Wired<Rect> _sliderHandle{this, "_sliderHandle"};
    Wired<Label> _text{this, "_text"};
    Wired<Graphic> _baseImage{this, "_baseImage"};
    Wired<Image> _icon{this, "_icon"};
    // Each by DJButtonType.
    Setting<std::vector<std::shared_ptr<Picture>>> _sprites{this, "_sprites"};
    Setting<std::vector<Color>> _colors{this, "_colors"};

    Ref<DJButtonConfig> _config;
    Subject<> _onSelect;
};
