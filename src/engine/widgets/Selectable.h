#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/math/Color.h"
#include "engine/widgets/KeyHandler.h"

namespace Engine {

class Graphic;

enum class WidgetLook { Normal, Highlighted, Pressed, Selected, Disabled };

// The base of buttons, toggles, sliders and text fields. It knows whether the widget is hovered, pressed, focused or
// disabled. To show this, it switches nodes on and off, tints graphics and shrinks the node `face`, if the layout names
// such nodes.
class Selectable : public TouchArea, public IPressHandler, public IHoverHandler, public IKeyHandler {
public:
    // The widget's own setting. A CanvasGroup above the widget may still disable it.
    bool Interactable() const { return _interactable; }
    void SetInteractable(bool interactable);
    // Whether the widget and all CanvasGroups that affect it are interactable.
    bool IsInteractable() const;
    // Whether keys can move the focus to the widget.
    bool IsFocusable() const { return _focusable; }
    bool IsPressed() const { return _fingersDown > 0 && _pointersOver > 0 && IsInteractable(); }
    WidgetLook Look() const;

    // The colour that tints the widget's graphics while the widget has this look, for example while it is pressed.
    Color ColorOf(WidgetLook look) const;
    void SetTinted(std::vector<Ref<Graphic>> graphics);
    // The scale of the widget's face while the widget is pressed. The face is the node that the layout names `face`.
    void SetPressedScale(float scale) { _pressedScale = scale; }

    void OnPointerDown(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;
    void OnPointerEnter(const PointerEvent& event) override;
    void OnPointerExit(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    // Called when the player presses Enter or Space while the widget has the focus. Also called without the focus, if
    // nothing else uses an Enter and KeyFocus chooses this widget for it.
    virtual void OnSubmitKey() {}

    void OnActive() override;
    void OnInactive() override;
    void UpdateLate() override;

private:
    void ShowLook(bool instantly);
    void SwitchLookNodes();
    void ApplyFade();

    Setting<bool> _interactable{this, "interactable", true};
    Setting<bool> _focusable{this, "focusable", true};
    Setting<Color> _normalColor{this, "normalColor"};
    Setting<Color> _highlightedColor{this, "highlightedColor"};
    Setting<Color> _pressedColor{this, "pressedColor", Color{0.8f, 0.8f, 0.85f}};
    Setting<Color> _selectedColor{this, "selectedColor"};
    Setting<Color> _disabledColor{this, "disabledColor", Color{0.55f, 0.53f, 0.65f}};
    Setting<float> _fadeSeconds{this, "fadeSeconds", 0.08f};
    Setting<float> _pressedScale{this, "pressedScale", 1};
    Wired<Node[]> _tinted{this, "tinted", Optional};
    Wired<Node[]> _normalLook{this, "normalLook", Optional};
    Wired<Node[]> _pressedLook{this, "pressedLook", Optional};
    Wired<Node[]> _disabledLook{this, "disabledLook", Optional};
    Wired<Node> _face{this, "face", Optional};

    int _fingersDown = 0;
    int _pointersOver = 0;

    WidgetLook _shownLook = WidgetLook::Normal;
    float _fade = 1; // 0 shows the former look, 1 the present one
    Color _tint;
    Color _formerTint;
    float _faceScale = 1;
    float _formerFaceScale = 1;
};

} // namespace Engine
