#pragma once

#include "engine/motion/Tween.h"
#include "engine/scene/Component.h"

namespace Engine {

class Button;
class CanvasGroup;
class Label;

// Stands where a web page would: it names the page and has a button for the real browser.
class WebViewPanel : public Component {
public:
    void SetAddress(std::string address);
    // Both are done when the fade is, or when the next one begins.
    Task<> FadeInAsync(float seconds);
    Task<> FadeOutAsync(float seconds);

protected:
    void OnWake() override;

private:
    Task<> FadeAsync(float alpha, float seconds, std::function<void()> onDone);

    Wired<CanvasGroup> _group{this, "_group"};
    Wired<Label> _address{this, "_address"};
    Wired<Button> _browserButton{this, "_browserButton"};
    std::string _wholeAddress;
    Tween _fade;
};

} // namespace Engine
