#pragma once

// Popup elements without any behaviour. They only give access to parts of their layout.

#include "framework/popup/elements/BaseElement.h"

namespace Engine {
class Button;
class Label;
} // namespace Engine

namespace Orvel::Popup {

class ScrollLayout : public BaseElement {};
class ButtonLayout : public BaseElement {};
class HorizontalLayout : public BaseElement {};
class VerticalLayout : public BaseElement {};

// A button that contains other elements. A press anywhere on them presses the button.
class AroundElement : public BaseElement {
public:
    Ref<Button> GetButton() const { return _button; }

private:
    Wired<Button> _button{this, "_button"};
};

class SpaceElement : public BaseElement {
public:
    Ref<Rect> RectTransform() const { return _rectTransform; }

private:
    Wired<Rect> _rectTransform{this, "_rectTransform"};
};

class ScrollElement : public BaseElement {
public:
    Ref<ScrollLayout> GetScrollLayout() const { return _scrollLayout; }

private:
    Wired<ScrollLayout> _scrollLayout{this, "_scrollLayout"};
};

class ToggleItem : public BaseElement {
public:
    Ref<Label> Text() const { return _text; }

private:
    Wired<Label> _text{this, "_text"};
};

} // namespace Orvel::Popup
